/*
 * Passes calls from animation clips on to the sound player and the script manager. Both are looked
 * up anew at each call and come out null unless gimmick mode is on, so a clip that plays on while
 * furniture is being moved stays without effect.
 */
using static Veylorn.InteriorGimmickManager;

namespace Veylorn;

/// <summary>What the clips of furniture can call by name. Nothing happens while the scripts stand still.</summary>
public sealed class GimmickAnimationEvent : Component
{
    static InteriorGimmickManager? Scripts => Instance is { IsGimmickMode: true } running ? running : null;
    /// <summary>
    /// Goes through Scripts, so that sounds fall silent under the same condition as signals.
    /// </summary>
    static InteriorGimmickAudioPlayer? Audio => Scripts ? InteriorGimmickAudioPlayer.Instance : null;

    public void PlaySE(string name) => Audio?.PlaySE(name, Object.Position);
    public void PlaySECheap(string name) => Audio?.PlaySE(name, Object.Position, cheap: true);
    public void PlayVoice(string name) => Audio?.PlayVoice(name, Object.Position);
    public void PlayVoiceCheap(string name) => Audio?.PlayVoice(name, Object.Position, cheap: true);

    /// <param name="text">"signal", "signal:text" or "signal:text:number".</param>
    public void SendSignal(string text)
    {
        // "door:open:3" gives the signal door, the text open and the number 3. "door" alone gives
        // an empty text and 0, as does a third part that is no whole number for the number; parts
        // after the third are ignored.
        var parts = text.Split(':');
        Scripts?.RequestSendSignalBroadcast(null, parts[0], parts.ElementAtOrDefault(1) ?? "", int.TryParse(parts.ElementAtOrDefault(2), out var number) ? number : 0);
    }

    public void EnableGimmickSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnable(signal, Switch.On);
    public void DisableGimmickSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnable(signal, Switch.Off);
    public void ToggleGimmickSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnable(signal, Switch.Toggle);
    public void EnableObjectSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnableObject(signal, Switch.On);
    public void DisableObjectSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnableObject(signal, Switch.Off);
    public void ToggleObjectSendSignal(string signal) => Scripts?.SendSignalBroadcast_SetEnableObject(signal, Switch.Toggle);
}
