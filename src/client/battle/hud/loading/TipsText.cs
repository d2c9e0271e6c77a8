/*
 * Gathers the tips that fit the coming battle and picks one at random. Candidates filters by date,
 * then tries its sources from the enemy set down to the area and stops at the first that reports
 * success; tips for the story block are added to whatever was found. The local functions share the
 * list found, and their result says whether the search is over. Pick draws from that list, so a
 * repeated tip has more chances.
 */
namespace Veylorn;

/// <summary>Chooses the tip for the coming battle: the more closely one is meant for it, the sooner it counts.</summary>
public static class TipsText
{
    const int RaidArea = 200, NewRaidArea = 210;

    public static readonly sTipsInfo[] _data =
    [
        new() { index = 105, area = [1, 2, 3, 4, 5, 6], title = "TIPS", text = "[c][FF0000]【幫助很便利！】[/c][-]\n從Menu上的各種通知中，\n可以看到遊戲的幫助哦！" },
    ];

    public static sTipsInfo Pick()
    {
        var found = Candidates();
        // Seeded by the server's time, so equal times and equal lists give the same tip. With no
        // candidate the first built-in tip is used, whatever its period.
        return found.Count > 0 ? found[new Random(DataManager.getServerTime()).Next(found.Count)] : _data[0];
    }

    /// <summary>A tip that fits twice is listed twice.</summary>
    public static List<sTipsInfo> Candidates()
    {
        var now = DataManager.getServerTime();
        var tips = Array.FindAll(DataManager.tips.tipsList ?? _data, tip => tip.IsInValidPeriod(now));
        var (battle, quest) = (DataManager.battle, DataManager.quest.lastPlayedQuest);
        List<sTipsInfo> found = [];
        _ = Listing(static tip => tip.eneset, battle.id) || ForStory() || ForMode() || ForQuest()
            || Listing(static tip => tip.town, CurrentTown()) || Listing(static tip => tip.area, CurrentArea());
        var block = quest is null ? 0 : DataManager.episode.getMainBlockNo(quest.quest_id);
        // Except keeps a tip that was already found from gaining weight here.
        found.AddRange([.. tips.Where(tip => tip.disp_block?.Contains(block) == true).Except(found)]);
        return found;

        bool Add(IEnumerable<sTipsInfo> more)
        {
            var before = found.Count;
            found.AddRange(more);
            return found.Count > before;
        }

        bool Flagged(Func<sTipsInfo, bool> flag) => Add(tips.Where(flag));

        // A tip counts once for each time its list holds the number: [3, 3, 5] with 3 gives two
        // entries. The limit applies to tips, not entries, and a null id adds nothing.
        bool Listing(Func<sTipsInfo, int[]?> list, int? id, int most = int.MaxValue) => id is { } wanted
            && Add(tips.Where(tip => list(tip)?.Contains(wanted) == true).Take(most).SelectMany(tip => list(tip)!.Where(n => n == wanted).Select(_ => tip)));

        // Heroes 0 and 1 take every matching tip, 2 to 5 only the first; any other hero has no
        // list, and the search goes on.
        bool ForStory() => quest?.IsV3MainQuest() == true && Listing(tip => quest.hero switch
        {
            0 or 1 => tip.main_heri, 2 => tip.main_ari, 3 => tip.main_esha, 4 => tip.main_sere, 5 => tip.main_ama, _ => null,
        }, quest.story, quest.hero <= 1 ? int.MaxValue : 1);

        // A special battle takes no tips about places, even when it has none of its own.
        bool ForMode()
        {
            Func<sTipsInfo, bool>?[] flags =
                [FlagOf(battle.lastMode), SeqMap.isCoverEventArea ? static tip => tip.cover : null, SeqMap.isMopupEventArea ? static tip => tip.mopup : null];
            foreach (var flag in flags.OfType<Func<sTipsInfo, bool>>())
                Flagged(flag);
            return Array.Exists(flags, static flag => flag is not null);
        }

        bool ForQuest()
        {
            if (quest is null)
                return false;
            // These tips join the list without ending the search, as the result is ignored.
            if (battle.field_type == 1)
                Flagged(static tip => tip.bigfield);
            if (quest.is_casino)
            {
                Flagged(static tip => tip.casino);
                return true;
            }
            var missions = DataManager.missionlist;
            // Each pair needs both its condition and a tip, otherwise the next is tried. Quest
            // types 10 and 11 never reach the v4quest test.
            return DataManager.quest.IsExistFixedHelper(quest.quest_id) && Flagged(static tip => tip.fixedhelper)
                || missions.FindDigest(missions.IsMissionExist(quest.quest_id, daMission.MissionStatus.Challenge)) is not null && Flagged(static tip => tip.mission)
                || ((int)quest.type is 10 or 11 ? Flagged(static tip => tip.universe) : quest.qversion == 4 && Flagged(static tip => tip.v4quest));
        }
    }

    /// <summary>
    /// Null means that the mode claims nothing, so the quest and place steps can still get their
    /// turn; a total war with no target chosen (-1) is treated that way.
    /// </summary>
    static Func<sTipsInfo, bool>? FlagOf(BattleMode mode) => mode switch
    {
        BattleMode.Uzu => static tip => tip.uzu,
        BattleMode.RaidBoss => static tip => DataManager.raid.isCurrentBossAnger() ? tip.raidanger : tip.raid,
        BattleMode.NewRaidBoss => static tip => tip.newRaid,
        BattleMode.NewRaidAngerBoss => static tip => tip.newRaidAnger,
        BattleMode.Conquest => static tip => tip.conquest,
        BattleMode.TotalWar when DataManager.totalwar.clientData.selected_target_id != -1 => static tip => tip.totalwar,
        BattleMode.Tower => static tip => DataManager.tower.NowTowerType == daTower.TowerType.Normal ? tip.tower : tip.towerEx,
        BattleMode.SpeedRun => static tip => tip.speedrun,
        BattleMode.DuelGate => static tip => tip.duelgate,
        _ => null,
    };

    /// <summary>
    /// OnMap gives null when the map generation is neither 0 nor 1, or when its id is not above 0;
    /// Listing then adds nothing.
    /// </summary>
    static int? CurrentTown() =>
        DataManager.clientData.isEventArea ? SeqEventArea.GetCurrentPlaceID() : OnMap(SeqMap._currentTownID, DataManager.clientData.lastTownID);

    /// <summary>
    /// The order matters: an event area wins over both raid flags, and those over the ordinary map.
    /// </summary>
    static int? CurrentArea() => DataManager.clientData switch
    {
        { isEventArea: true } => SeqEventArea.GetCurrentAreaID(),
        { isRaidArea: true } => RaidArea,
        { isNewRaidArea: true } => NewRaidArea,
        var client => OnMap(SeqMap._currentAreaID, client.lastAreaID),
    };

    /// <summary>The first two generations of the map each keep their own place.</summary>
    static int? OnMap(int first, int second) => SequenceManager.GetPrefsSequenceMap(0) switch
    {
        0 when first > 0 => first,
        1 when second > 0 => second,
        _ => null,
    };
}
