namespace Veylorn;

/// <summary>The player's headquarters.</summary>
public sealed partial class daHeadquarters
{
    /// <summary>The most that can be held of one present for a character, and of any other item.</summary>
    public const int ITEMNUM_MAX = 99;
    public const long OTHER_ITEMNUM_MAX = 99999999999;

    // The server's answers fill these in place.
    public readonly HeadquartersHome home = new();
    public readonly UserHeadquarterInterior userInterior = new();
    public readonly UniverseQuestData universeQuest = new();

    public readonly HeadquartersSaying talk1 = new();
    public readonly HeadquartersDialogue talk2 = new();
    public readonly BelovedItem belovedItem = new();
    public HeadquartersMotionData[]? hq_motion { get; private set; }

    /// <summary>The home's data must be fetched again.</summary>
    public bool UpdateRequest { get; set; }

    /// <summary>The room's layout is sent at the next save, changed or not.</summary>
    public bool UpdateInteriorRequest { get; set; }

    public bool NeedUpdateUserData() => UpdateRequest || home.NeedUpdate();
    public bool NeedActionLot() => home.NeedActionLot();

    /// <summary>Hearts belong to the main room.</summary>
    static bool IsInCustomRoom => InteriorManager.Instance is { IsMainRoom: false };

    public bool ExistBelovedAction() => !IsInCustomRoom && home.heart is { Length: > 0 };
    public bool ExistAction() => ExistBelovedAction();
    public bool HasBelovedAction(int cid) => !IsInCustomRoom && home.heart is { } hearts && Array.IndexOf(hearts, cid) >= 0;
    public int GetBelovedActionNum() => IsInCustomRoom ? 0 : home.hl;
    public int GetBadgeNum() => home.CheckDate() ? 0 : GetBelovedActionNum();

    public bool IsApMax => home.charge_ap >= DataManager.config.head_quarters_max_charge_ap;
    public bool IsGaugeMax => home.universe_gauge >= DataManager.config.universe_quest_gauge_max;

    public static bool IsHeadquartersOpen() => !SequenceManager.IsTutorial();

    public void ReadMotions(Dictionary<string, object?> dic) =>
        hq_motion = Json.ReadRows<HeadquartersMotionData>(dic, "head_quarters_motion_info") ?? hq_motion;

    /// <summary>The quests stay known when the home no longer lists them.</summary>
    public void BackupUniverseQuest()
    {
        if (home.quest_id is { Length: > 0 } ids)
            universeQuest.BackupQuestIds(ids);
    }
}
