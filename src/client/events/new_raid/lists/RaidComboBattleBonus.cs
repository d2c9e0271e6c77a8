namespace Veylorn;

/// <summary>The combo against a raging boss, and what it gives in battle.</summary>
public sealed class RaidComboBattleBonus : Component
{
    [Ui] Label _comboLabel, _battleBonusLabel;

    public void SetBonus(NewRaidQuestInfo questInfo, bool lineBreak) =>
        (_comboLabel.Text, _battleBonusLabel.Text) = (StringUtil.IntToString(questInfo.combo_num), questInfo.GetComboBattleBonusString(lineBreak));
}
