namespace Veylorn;

/// <summary>Leads to the gate of duels.</summary>
public sealed class PanelHomeDuelGateButton : HomeTimedButton
{
    const int Day = 86400;

    protected override string Message => "OnTapDuelGateIcon";

    public static PanelHomeDuelGateButton? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelHomeDuelGateButton>("2D/Prefab/Common/Ver3/Panel_HomeDuelGateButton", parent) : null;

    public override void UpdateDispInfo() => ShowOpenUntil(daDuelGate.IsChallengeable() ? DataManager.getServerTime() + Day : null);
}
