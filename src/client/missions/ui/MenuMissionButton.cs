namespace Veylorn;

/// <summary>The access bar's way to the missions. It glows while a reward waits.</summary>
public sealed class MenuMissionButton : Component
{
    [Ui] SceneObject _clearEffect;

    public Action? callback { get; set; }

    public bool ExistClearedMission() => _clearEffect.Active;

    [Unbuilt("how many rewards wait")]
    public void UpdateDispState() => Log.Unbuilt();

    public void OnTap()
    {
        if (callback is null)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        callback();
    }
}
