/*
 * Counts down from one day, set anew at each refresh, while the duel gate is challengeable.
 */
namespace Veylorn;

/// <summary>Leads to the gate of duels.</summary>
public sealed class PanelHomeDuelGateButton : HomeTimedButton
{
    const int Day = 86400;

    protected override string Message => "OnTapDuelGateIcon";

    public override void UpdateDispInfo() => ShowOpenUntil(daDuelGate.IsChallengeable() ? DataManager.getServerTime() + Day : null);
}
