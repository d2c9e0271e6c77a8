/*
 * Picks the old or the new raid's effect from the mode of the last battle, plays the entrance, and
 * passes the first tap after it to the callback given to BringIn.
 */
namespace Veylorn;

/// <summary>The words over a battle in which a raging boss has fallen.</summary>
public sealed class PanelCoopRaidResultWin : Component
{
    [Ui] SceneObject _oldRaidEffect, _newRaidEffect;
    [Ui] Picture _newRaidEffectTex;
    [Ui] ClipPlayer _anim;

    Action<bool>? _callback;

    public void BringIn(Action<bool> callback) => _callback = callback;
    public void Dismiss(bool destroy) => Object.Destroy();

    protected override void OnStart()
    {
        var isNew = DataManager.battle.lastMode == BattleMode.NewRaidAngerBoss;
        (_oldRaidEffect.Active, _newRaidEffect.Active) = (!isNew, isNew);
        // Only the new raid's effect takes its picture from a bundle.
        if (isNew)
            _newRaidEffectTex.LoadTextureFromBundle("NewRaid", "AngerBossKOText_00", Object);
        _anim.Play("Raid_Coop_LogoWin_In");
    }

    void OnFingerTap()
    {
        // Taps during the animation, or before BringIn has set a callback, are dropped.
        if (_anim.IsPlaying() || _callback is not { } callback)
            return;
        // Cleared first, so that further taps can't continue twice.
        _callback = null;
        Sfx.Play("SE_TOUCH");
        callback(false);
    }
}
