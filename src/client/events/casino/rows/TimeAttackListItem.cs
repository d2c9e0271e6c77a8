/*
 * Fills a casino row with a time attack quest, shows its stamina cost after the bonus, and reports
 * a choice through the row.
 */
namespace Veylorn;

/// <summary>A time attack in the prison casino's list. Its parent hears "SelectTimeAttack" with the quest.</summary>
public sealed class TimeAttackListItem : Component
{
    static readonly Color TextBonusColor = new(1, 0.5f, 0.5f);

    [Ui] CasinoRow _row;
    [Ui] Label _apValue;

    public static TimeAttackListItem? Create(SceneObject parent) => Resources.Instantiate<TimeAttackListItem>("2D/Prefab/NetEvent/Casino/TimeAttackListItem", parent);

    public void InitTimeAttackItem(MapTextureManager texManager, SceneObject parent, TimeAttackData data, int difficultyKind)
    {
        _row.FillQuest(texManager, parent, data, difficultyKind);
        // The digest is read after FillQuest, and without one the cost is 0. The cast drops the
        // fraction, so a bonus of 0.5 on 15 stamina shows 7. Only a bonus below 1 tints the text.
        var bonus = DataManager.various.GetAPBonus(data.quest_id);
        (_apValue.Text, _apValue.Color) = ($"{(int)(bonus * (_row.GetQuestDigest()?.stamina ?? 0))}", bonus < 1 ? TextBonusColor : Color.White);
    }

    public void SetMissionIcon() => _row.SetMissionIcon();
    public bool SetMissionClearEffect() => _row.SetMissionClearEffect();

    public void DestroyItem()
    {
        Object.Active = false;
        Object.Destroy();
    }

    void Execute() => _row.Choose("SelectTimeAttack", _row.GetQuestDigest());
}
