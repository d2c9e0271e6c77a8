/*
 * Keeps the target, soul cost and attack type of the coming battle together. Both SetData
 * overloads and Clear go through Set, which replaces all four values at once, so choosing one kind
 * of boss drops the other. The private setters keep this rule from being broken outside.
 */
namespace Veylorn;

/// <summary>The boss chosen for the next battle: a boss quest or a raging boss, never both.</summary>
public sealed class NewRaidSelectedData
{
    public QuestDigest? BossQuestDigest { get; private set; }
    public NewRaidQuestInfo? AngerQuestInfo { get; private set; }
    public int UseSoul { get; private set; }
    public daNewRaid.AttackType AttackType { get; private set; }

    public void Clear() => Set(null, null, 0, daNewRaid.AttackType.Normal);

    public void SetData(QuestDigest? questDigest, int useSoul, daNewRaid.AttackType attackType)
    {
        // A null quest is only logged, and the earlier choice stays in force.
        if (questDigest is null)
            DebugUtils.LogError("脅敵クエスト情報がありません");
        else
            Set(questDigest, null, useSoul, attackType);
    }

    public void SetData(NewRaidQuestInfo? questInfo, int useSoul, daNewRaid.AttackType attackType)
    {
        if (questInfo is null)
            DebugUtils.LogError("暴走脅敵クエスト情報がありません");
        else
            Set(null, questInfo, useSoul, attackType);
    }

    /// <summary>
    /// The attack type is not considered here.
    /// </summary>
    public bool IsNone() => BossQuestDigest is null && AngerQuestInfo is null && UseSoul == 0;

    public bool IsAttack(daNewRaid.AttackType attackType) => AttackType == attackType;

    void Set(QuestDigest? quest, NewRaidQuestInfo? anger, int soul, daNewRaid.AttackType attack) =>
        (BossQuestDigest, AngerQuestInfo, UseSoul, AttackType) = (quest, anger, soul, attack);
}
