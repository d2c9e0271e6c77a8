/*
 * Copies one RaidInfo into the header when SetBossInfo is called and doesn't follow later changes.
 * SetGauge is static so that RaidListItem can use the same arithmetic for a gauge of another
 * width.
 */
namespace Veylorn;

/// <summary>A boss's face, name and HP at the top of a window.</summary>
public sealed class RaidBossHead : Component
{
    public static readonly Color AngerColor = new(1, 0.3f, 0);
    const int GaugeEnds = 28, GaugeWidth = 322, HpMaxWidth = 340;

    [Ui] Picture _bossIcon;
    [Ui] Sprite _nameBase, _spriteHpGauge;
    [Ui] Label _txtBossName, _hpText, _txtRewardPt;
    [Ui] SceneObject _nullHpGauge;

    /// <summary>
    /// The share is clamped to 0–1, and hpMax counts as at least 1 to avoid dividing by zero. With
    /// 50 of 200 HP and width 322, 80.5 is cut to 80, and the ends make it 108.
    /// </summary>
    public static void SetGauge(Sprite gauge, BossParam boss, int width) =>
        (gauge.Object.Active, gauge.Width) = (boss.hp > 0, (int)(Math.Clamp((float)boss.hp / Math.Max(boss.hpMax, 1), 0, 1) * width) + GaugeEnds);

    public void SetBossInfo(RaidInfo info)
    {
        // Without boss parameters the header keeps what it showed.
        if (info.boss_param is not { } boss)
            return;
        _bossIcon.ShowCharaIcon(boss.boss_eneid);
        (_txtBossName.Text, _hpText.Text) = (info.isAnger() ? "暴走" + boss.name : $"{boss.name}　Lv.{boss.lv}", $"{Math.Max(boss.hp, 0)}/{boss.hpMax}");
        _hpText.SqueezeTo(HpMaxWidth);
        SetGauge(_spriteHpGauge, boss, GaugeWidth);
        if (info.isAnger())
            _nameBase.Color = AngerColor;
    }

    /// <summary>In place of the HP.</summary>
    public void ShowReward(string text) => (_nullHpGauge.Active, _txtRewardPt.Text) = (false, text);
}
