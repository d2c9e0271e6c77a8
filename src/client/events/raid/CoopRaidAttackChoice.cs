namespace Veylorn;

/// <summary>The combo against a raging boss, and the two attacks on it. Its buttons call the window around it.</summary>
public sealed class CoopRaidAttackChoice : Component
{
    [Ui] Label _comboNum, _comboBuff, _fullAttackSoulNum, _fullAttackBuff;

    public void SetBoss(RaidInfo info)
    {
        var souls = DataManager.user.player?.powerNow ?? 0;
        (_comboNum.Text, _comboBuff.Text) = ($"{info.combo_num}", $"我方攻擊力＋{info.anger_strength}％\n開始時法珠＋{info.anger_preset_mana_num}");
        _fullAttackSoulNum.Text = $"消耗{daRaid.RaidStaminaName} {WkitFontColorTag.red}1{WkitFontColorTag.end}({souls}→{Math.Max(souls - 1, 0)})";
        _fullAttackBuff.Text = DataManager.gameinfo.raid?.GetFullAttackHpAtkRateText(RaidEvent.RaidStyle.Anger) ?? "";
    }

    public Action<bool>? Chosen { get; set; }

    void OnTapCoopNormalAttack() => Chosen?.Invoke(false);
    void OnTapCoopFullAttack() => Chosen?.Invoke(true);
}
