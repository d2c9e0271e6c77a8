/*
 * Drives a warning panel that has two layouts: a list of quest conditions, and a title with a
 * text. SetLimitedWarning fills the first; the other setters choose a title and text and hand them
 * to Show, which fills the second. Each of these calls turns one layout on and the other off, so
 * the latest warning replaces the one before it, and Hide clears both.
 */
namespace Veylorn;

/// <summary>Says why the party that is shown can't set out.</summary>
public sealed class PanelPartyWarning : Component
{
    public enum ConquestWarningType { ExpeditionParty, ExpeditionMember, EmptyParty, MAX }
    public enum TowerWarningType { EmptyParty, UsedMemper, UsedHeroicMember, UsedBothMember, LimitBattle, MAX }

    [Ui] SceneObject _nullConditionWarning, _nullDefaultWarning;
    [Ui] Label _txtCondition, _txtTitle, _txtWarning;

    public bool IsShown => _nullConditionWarning.Active || _nullDefaultWarning.Active;

    public void Hide() => _nullConditionWarning.Active = _nullDefaultWarning.Active = false;

    public void SetLimitedWarning(LimitBattleData[]? rules) =>
        (_txtCondition.Text, _nullConditionWarning.Active, _nullDefaultWarning.Active) = (string.Join('\n', daQuest.GetQuestLimitStringList(rules)), true, false);

    public void SetCostWarning() => Show(("PT數值超出總COST", "請按照總COST\n編輯隊伍。"));
    public void SetSearchWarning() => Show(("包含了探索中的角色", " 因為帶有探索中的角色\n所以不能出擊。"));

    public void SetConquestWarning(ConquestWarningType type) => Show(type switch
    {
        ConquestWarningType.ExpeditionParty => ("出擊中的部隊", "因為正在進行其他敵方據點的出擊\n故無法進行出擊動作。"),
        ConquestWarningType.ExpeditionMember => ("有出擊中的角色", "選擇中的討伐隊之中\n有正在進行其他敵方據點出擊中的角色。\n請重新進行部隊編成、或是選擇其他的部隊。"),
        ConquestWarningType.EmptyParty => ("討伐隊尚未編成完成", "討伐戰中將使用専用隊伍的【討伐隊】。\n請從左下方的「討伐隊編成」中\n進行討伐隊編成動作。"),
        _ => ("", ""),
    });

    /// <summary>
    /// The rules are read only for LimitBattle. A value without an arm of its own, such as MAX,
    /// still turns the default layout on, with blank texts; to show nothing, call Hide.
    /// </summary>
    public void SetTowerWarning(TowerWarningType type, LimitBattleData[]? rules = null) => Show(type switch
    {
        TowerWarningType.EmptyParty => ("無出擊成員", "主要隊伍請編入１名以上的角色\n進入隊伍。"),
        TowerWarningType.UsedMemper or TowerWarningType.UsedBothMember => ("包含已出擊的聖靈", "同一聖靈只能於同一層出擊一次\n※敗北時會重置進度。"),
        TowerWarningType.UsedHeroicMember => ("包含已經出擊的英雄技能", "同一層中同一英雄技能只能出擊一次\n※敗北時將會重置進度。"),
        TowerWarningType.LimitBattle => FloorRuleTexts(rules),
        _ => ("", ""),
    });

    static (string, string) FloorRuleTexts(LimitBattleData[]? rules)
    {
        // Title and text both depend on the rules and come back as out values, so they are paired
        // here to fit the arms of the switch.
        PartyManager.SetLimitBattleWarningText(rules, out var title, out var text);
        return (title, text);
    }

    void Show((string Title, string Text) warning)
    {
        (_txtTitle.Text, _txtWarning.Text) = warning;
        (_nullConditionWarning.Active, _nullDefaultWarning.Active) = (false, true);
    }
}
