/*
 * Shows one of two world panels, or a picture that fades in over the one before. ShowPicture only
 * notes the name and starts the wait for its texture; OnFrame swaps the pictures once the wait is
 * over and restarts the fade. ShowWorld drops a pending wait, so that a late picture can't appear
 * over the world. IsReady stays false while a picture is still awaited.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>What lies behind the lottery: one of the newer worlds, or a picture that fades in over the last one.</summary>
public sealed class LotteryBackdrop : Component
{
    const float BGCROSSFADE_TIME = 0.5f;
    const string Folder = "Event_BG";
    const int FirstV3Bar = 30;

    static readonly Vector3[] _ver3BarPosition = [new(0, 0, 0), new(-110, -210, 0), new(-210, 200, 0), new(-340, -200, 0), new(70, -250, 0), new(-180, -290, 0)];

    [Ui] PanelLotteryWorldBG _panelBGWorldV3, _panelBGWorldV4;
    [Ui] Picture _oldPicture, _newPicture;
    [Ui] Tween _fade;

    AssetWait<Texture>? _wanted;
    string _name = "";

    public bool IsReady => _panelBGWorldV3.IsReady && _panelBGWorldV4.IsReady && _wanted is null;

    public void Load()
    {
        _panelBGWorldV3.Initialize("BG_WorldV3");
        _panelBGWorldV4.Initialize("BG_WorldV4");
    }

    public void ShowTavern(int worldId, bool fast) => ShowPicture(worldId < 2 ? "EventBG_16" : "EventBG_311", fast);

    public void ShowPicture(string name, bool fast)
    {
        // Asking again for the current name does nothing, so the fade isn't restarted. ShowWorld
        // empties the name, which lets the same picture be asked for afterwards.
        if (name != _name)
            (_name, _wanted, _fade.Duration) = (name, new(Folder, name), fast ? 0.01f : BGCROSSFADE_TIME);
    }

    public void ShowWorld(bool isThird, int barId)
    {
        (_name, _wanted) = ("", null);
        _oldPicture.Enabled = _newPicture.Enabled = false;
        (_panelBGWorldV3.Object.Active, _panelBGWorldV4.Object.Active) = (isThird, !isThird);
        // Bar 31 gives index 1 and so (-110, -210, 0). Bars below 30, or from 36 on, have no entry
        // and reset the focus instead.
        if (isThird && barId - FirstV3Bar is >= 0 and var at && at < _ver3BarPosition.Length)
            _panelBGWorldV3.FocusOn(_ver3BarPosition[at]);
        else
            _panelBGWorldV3.ResetFocus();
    }

    protected override void OnFrame()
    {
        // A missing wait counts as not over. The shown picture moves to the old one before the new
        // texture takes its place, so the fade starts from what was visible.
        if (_wanted?.IsOver != true)
            return;
        (_oldPicture.Texture, _oldPicture.Enabled) = (_newPicture.Texture, _newPicture.Enabled);
        (_newPicture.Texture, _newPicture.Enabled, _wanted) = (_wanted.Asset, true, null);
        _fade.Restart();
    }
}
