/*
 * Holds one raid event as the server describes it and prepares its tables for the screens and
 * battles. The fields are filled by their JSON keys; the methods work out quest lists, bells,
 * granted skills and reward borders from them on each call. Boss quests come from _bossQuestData,
 * while event quests come from the map and are narrowed by _bellBonuses. The border lists are
 * returned as new lists, so sorting them leaves the tables as they came.
 */
namespace Veylorn;

/// <summary>
/// The newer raid: event quests give bells, bells pay for single bosses, and an enraged boss is fought together
/// while it stays.
/// </summary>
public sealed class NewRaidEvent
{
    /// <summary>
    /// The map area whose first place holds the event quests.
    /// </summary>
    const int EventQuestArea = 210;

    /// <summary>
    /// Yields Tutorial_NewRaid_00_01 to Tutorial_NewRaid_00_05.
    /// </summary>
    static readonly string[] DefaultHowToPlay =
        [.. Enumerable.Range(1, 5).Select(page => $"Tutorial_NewRaid_00_{page:D2}")];

    [JsonKey("raid_id")] public int EventId;
    [JsonKey("event_start")] public int _eventStart;
    [JsonKey("main_start")] public int _mainStart;
    [JsonKey("close")] public int _mainClose;
    [JsonKey("event_end")] public int _eventEnd;
    [JsonKey("name")] public string Name = "";
    [JsonKey("reward_cid")] public int _rewardCid;
    [JsonKey("bg")] public int _bg;
    [JsonKey("url")] public string _url = "";

    [JsonKey("battle_sp_cards")] public NewRaidBattleSpCards[]? _battleSpCards;
    [JsonKey("smash_pt_sp_cards")] public NewRaidBellSmashPtSpCards[]? _smashPtSpCards;
    [JsonKey("call_pt_sp_cards")] public NewRaidBellSmashPtSpCards[]? _belPtSpCards;

    [JsonKey("call_point_name")] public string _bellName = "";
    [JsonKey("call_point_unit")] public string _bellUnit = "";
    [JsonKey("call_point_img")] public string _bellBundleName = "";
    [JsonKey("event_quest_tab")] public string _eventQuestTab = "";
    [JsonKey("raid_quest_tab")] public string _raidQuestTab = "";
    [JsonKey("anger_front_img")] public string _angerCutInTopId = "";
    [JsonKey("anger_back_img")] public string _angerCutInTailId = "";
    [JsonKey("area_bgm_intro")] public string _areaBgmIntro = "";
    [JsonKey("area_bgm_loop")] public string _areaBgmLoop = "";
    [JsonKey("battle_bgm_intro")] public string _battleBgmIntro = "";
    [JsonKey("battle_bgm_loop")] public string _battleBgmLoop = "";
    [JsonKey("anger_battle_bgm_intro")] public string _angerBattleBgmIntro = "";
    [JsonKey("anger_battle_bgm_loop")] public string _angerBattleBgmLoop = "";

    [JsonKey("single_boss_quests")] public NewRaidBossQuestData? _bossQuestData;
    [JsonKey("multi_boss_quest")] public NewRaidAngerBossQuestData? _angerBossQuestData;
    /// <summary>
    /// Does two jobs: it sets the bells per quest and decides which quests of the area belong to
    /// the event.
    /// </summary>
    [JsonKey("event_quests")] public NewRaidQuestBellBonus[]? _bellBonuses;

    /// <summary>
    /// Not necessarily in order; GetTotalDamageRewardList sorts by border.
    /// </summary>
    [JsonKey("anger_damage_reward_setting")] public NewRaidRewardBorder[]? _angerDamageRewardTable;
    [JsonKey("smash_pt_reward_list")] public NewRaidRewardBorder[]? _smashPtRewardTable;
    [JsonKey("anger_reward_damage_rank")] public AngerPointBonusBorder[]? _angerDamagePtBonusTable;
    [JsonKey("anger_reward_combo_rank")] public AngerPointBonusBorder[]? _angerComboPtBonusTable;
    /// <summary>Points that open one box of the enraged boss.</summary>
    [JsonKey("treasure_open_need_point")] public int _angerBoxOpenNeedPoint;
    [JsonKey("treasure_open_box_id")] public int _treasureOpenBoxId;
    [JsonKey("tutorial_img_list")] public string[]? _tutorialPictures;

    /// <summary>
    /// An empty list falls back to the default pages just as a missing one does.
    /// </summary>
    public string[] _howToPlayBundleNames => _tutorialPictures is { Length: > 0 } pictures ? pictures : DefaultHowToPlay;
    public int BackgroundCharaId => _rewardCid;
    public string bellName => _bellName;
    public string bellUnit => _bellUnit;
    public NewRaidBossQuestData? bossQuestData => _bossQuestData;
    public NewRaidAngerBossQuestData? angerBossQuestData => _angerBossQuestData;
    /// <summary>
    /// Empty, not null, when the event has no single bosses.
    /// </summary>
    public string BossQuestIconPart => _bossQuestData?._icon ?? "";
    public string AngerBossQuestIcon => _angerBossQuestData?.QuestIconName ?? "";

    /// <summary>
    /// A bundle "Bell" gives "Bell_02" when small and "Bell_01" otherwise. Without a name the
    /// result stays empty, so that no bare suffix is taken for a texture.
    /// </summary>
    public string GetBellIconTextureName(bool small) =>
        string.IsNullOrEmpty(_bellBundleName) ? "" : _bellBundleName + (small ? "_02" : "_01");

    /// <summary>
    /// A quest missing from the table gives 0 bells.
    /// </summary>
    public int GetBonusBellNum(int questId) => BellBonus(questId)?._bellBonus ?? 0;

    NewRaidQuestBellBonus? BellBonus(int questId) => _bellBonuses?.FirstOrDefault(bonus => bonus._questId == questId);

    /// <summary>
    /// Null means that the area or the bell table is missing; an empty list means that no quest of
    /// the place is in the table.
    /// </summary>
    public List<QuestDigest>? GetEventQuestDigestList()
    {
        if (DataManager.map.getAreaInfo(EventQuestArea)?.places.FirstOrDefault()?.getQuests() is not { } quests)
            return null;
        // Without this check an unset table would filter out every quest and look like an event
        // without quests.
        if (_bellBonuses is not { Length: > 0 })
        {
            DebugUtils.LogError("新レイド用のクエストが設定されていません");
            return null;
        }
        // The quests keep the order in which the place gives them.
        return [.. quests.Where(quest => BellBonus(quest.quest_id) is not null)];
    }

    public List<QuestDigest>? GetNewRaidBossQuestDigestList() => _bossQuestData?.GetQuestDigestList();

    /// <summary>Adds the skills that the event grants to the character in battle.</summary>
    public void GetNewRaidAbility(List<skillParameter> list, int cid)
    {
        // Adds to the caller's list without clearing it. Each entry that names the character
        // counts, so one character can get several skills; an id without a skill is passed over.
        foreach (var entry in _battleSpCards ?? [])
            if (entry._cards?.Contains(cid) == true && DataManager.skill.get(entry._skillId) is { } skill)
                list.Add(skill);
    }

    public List<NewRaidRewardBorder> GetTotalDamageRewardList() =>
        [.. (_angerDamageRewardTable ?? []).OrderBy(reward => reward._border)];

    /// <summary>The damage rewards with a border at 0, where a gauge begins.</summary>
    public List<NewRaidRewardBorder> GetTotalDamageRewardListWithZero()
    {
        var list = GetTotalDamageRewardList();
        // Without a table the list stays empty, but an empty table still gets its zero entry. A
        // table that has a border at 0 keeps its own and gets no second one.
        if (_angerDamageRewardTable is not null && list.TrueForAll(reward => reward._border != 0))
            list.Add(NewRaidRewardBorder.CreateEmpty());
        // The new entry was added at the end, so a second sort is needed: 500 and 100 become 0,
        // 100, 500.
        return [.. list.OrderBy(reward => reward._border)];
    }

    /// <summary>
    /// Borders 300 and 100 come out as 0, 100, 300.
    /// </summary>
    public List<AngerPointBonusBorder> GetAngerDamagePtBonusListWithZero() =>
        [.. GetWithZero(_angerDamagePtBonusTable).OrderBy(bonus => bonus._border)];

    /// <summary>
    /// Keeps the table's own order behind the zero entry.
    /// </summary>
    public List<AngerPointBonusBorder> GetAngerComboPtBonusListWithZero() => GetWithZero(_angerComboPtBonusTable);

    /// <summary>
    /// A new AngerPointBonusBorder has border 0 and bonus 0. It goes in front without a look at the
    /// table, so a missing table still gives one entry.
    /// </summary>
    static List<AngerPointBonusBorder> GetWithZero(AngerPointBonusBorder[]? table) =>
        [new AngerPointBonusBorder(), .. table ?? []];
}
