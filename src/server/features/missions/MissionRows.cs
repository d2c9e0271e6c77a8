namespace Veylorn.Server;

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, MissionRow> Missions => field ??= Rows<MissionRow>("missionlist", "missionlist").ToDictionary(row => row.id);
    public RepeatMissionRow[] RepeatMissions => field ??= Rows<RepeatMissionRow>("repeatmissionlist", "repeatmissionlist");
    public MissionDeeds Deeds => field ??= PlayOr<MissionDeeds>("mission_deeds", new());
    public LoginBonusRow LoginBonus => field ??= PlayOr<LoginBonusRow>("login_bonus", new());
}

public sealed class MissionRow
{
    /// <summary>0 is a normal mission, then events and honors.</summary>
    public int type;

    public int id, start_time, end_time, max_num = 1;
    public string sub_id = "";
    public int[] quest_id = [];
    public ItemRef? reward;

    public bool IsStart => type == 0 && sub_id.Contains("Start");

    public bool IsActive(int now) => (start_time == 0 || now >= start_time) && (end_time == 0 || now < end_time);
}

public sealed class RepeatMissionRow
{
    public int id, type, max_num;
    public bool is_vip;
    public ItemRef? reward;
}

/// <summary>The missions that count requests instead of wins: their paths, by the mission's id.</summary>
public sealed class MissionDeeds
{
    public Dictionary<int, string[]> missions = [], repeat = [];
}

public sealed class LoginBonusRow
{
    /// <summary>The items for each of the week's stamps.</summary>
    public ItemRef[][] sheet = [];

    /// <summary>For a full sheet, and for every tenth stamp.</summary>
    public ItemRef[] complete = [], total = [];

    public BonusDays festival = new(), welcome = new();

    /// <summary>For each of the last days before the festival.</summary>
    public ItemRef? countdown;
}

public sealed class BonusDays
{
    public string name = "", text = "";

    /// <summary>The characters who hand the gifts over.</summary>
    public int[] hosts = [];

    public ItemRef[][] days = [];
}
