namespace Veylorn;

// When a boost is offered, and the choice, which outlives the dialog: the AP check and the entry read it.
public sealed partial class ApBoostDialog
{
    const int HighestRate = 5;

    /// <summary>The quest for which the rate was chosen.</summary>
    public static QuestDigest? ApBoostQuest { get; set; }

    public static int ApBoostRate { get; set; } = 1;

    /// <summary>The player has switched the offer off.</summary>
    public static bool ApBoostCancel { get; set; }

    public static bool IsQuestApBoost(QuestDigest? quest) =>
        ApBoostRate > 1 && quest is not null && ApBoostQuest is { } chosen
        && (chosen.quest_id, chosen.v3, chosen.qversion) == (quest.quest_id, quest.v3, quest.qversion);

    /// <param name="callback">Learns whether to offer it; on a new day only after the server has counted the points again.</param>
    public static void IsCreateDialog(QuestDigest questDigest, Action<bool> callback)
    {
        var (services, now) = (DataManager.navigation, DataManager.getServerTime());
        if (ApBoostQuest is { } chosen && IsSame(chosen, questDigest)
            || ApBoostCancel || SeqMap.isCoverOrMopupEventAreaStrict || SequenceManager.IsTutorial() || !services.IsValidApBoost(now))
            callback(false);
        else if (services.ApBoostUpdateLastTime >= 0 && DataManager.getDateTime(services.ApBoostUpdateLastTime).Day != DataManager.getDateTime(now).Day)
            MapCommonUtil.Request(DataManager.accessor.recheckAPBoost, _ => callback(CanBoost(questDigest)));
        else
            callback(CanBoost(questDigest));

        // New tables bring new digests, and may have changed the quest.
        static bool IsSame(QuestDigest a, QuestDigest b) =>
            a.quest_id == b.quest_id && a.area_id == b.area_id && a.place_id == b.place_id && a.type == b.type && a.kind == b.kind && a.v3 == b.v3
            && a.stamina == b.stamina && a.entry_limit_cnt == b.entry_limit_cnt && a.name == b.name && a.wave_cnt == b.wave_cnt;
    }

    /// <summary>No more than twice the AP maximum, and no more than the points pay for; the last of them pay for a whole step.</summary>
    public static int getMaxRate(int cost, int staminaMax, int points) =>
        cost <= 0 ? 1 : Math.Clamp(Math.Min(2 * staminaMax / cost, (points + cost - 1) / cost + 1), 1, HighestRate);

    static bool CanBoost(QuestDigest quest) => DataManager.navigation.GetApBoostRemainingPoint() >= 1 && quest.entry_limit_cnt <= 0
        && (quest.IsV3MainQuest() || quest.GetQuestListType() == QuestDigest.ListType.Treasure && quest.type is QuestType.Other or QuestType.Free);
}
