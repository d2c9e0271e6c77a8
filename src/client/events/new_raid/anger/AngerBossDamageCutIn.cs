/*
 * Runs as one coroutine: the band slides in, stays until the player taps, then slides back out,
 * and only after that is the caller told.
 */
namespace Veylorn;

/// <summary>A band that tells the damage just dealt to a raging boss, in either raid. It ends itself.</summary>
public sealed class AngerBossDamageCutIn : TappedScreen
{
    [Ui] Tween _bandTweener;
    [Ui] Label _bossNameLabel, _damageLabel;

    public static AngerBossDamageCutIn? Create(SceneObject parent) =>
        Resources.Instantiate<AngerBossDamageCutIn>(PanelNewRaid.Folder + "AngerBossDamageCutIn", parent);

    public void BringIn(string bossName, long damage, Action callback) => BringIn(bossName, $"{damage:#,0} 傷害", callback);

    /// <summary>
    /// An empty boss name leaves its label blank, without the lone prefix. The other overload turns
    /// 1234567 into "1,234,567 傷害" and ends up here.
    /// </summary>
    public void BringIn(string bossName, string damage, Action callback)
    {
        (_bossNameLabel.Text, _damageLabel.Text) = (bossName == "" ? "" : "給予" + bossName, damage);
        StartRoutine(Run(callback));
    }

    IEnumerator Run(Action callback)
    {
        Sfx.Play("SE_CHARA_SLIDE_01");
        _bandTweener.Restart();
        yield return Wait.For(() => !_bandTweener.Enabled);
        yield return Tapped();
        _bandTweener.PlayReverse();
        yield return Wait.For(() => !_bandTweener.Enabled);
        // The band is given up before the callback runs, so the callback must not use it.
        Object.Destroy();
        callback();
    }
}
