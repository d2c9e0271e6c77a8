using System.Globalization;

namespace Veylorn;

/// <summary>The older co-op boss event: a prologue, the boss fights, and a close after which no boss can be met.</summary>
public sealed class RaidEvent
{
    public enum RaidStyle { Normal, Anger }

    public int raid_id, bg;
    public int event_start, main_start, event_end, close;
    public string name = "", banner = "";
    /// <summary>Seconds of a full and of a part attack.</summary>
    public int full_time, part_time;
    /// <summary>Seconds until the battle's mascot helps; 0 takes the battle's own time.</summary>
    public int full_tofla_time, part_tofla_time;
    public float atk_up, hp_up, anger_atk_up, anger_hp_up;
    public bool disable_continue, invalid_veypower;
    public SpecialCharaInfo[]? sp_cards;
    public int[]? raid_area_quest;
    public int reward_cid;

    static int Now => DataManager.getServerTime();

    public bool isPreOpen() => raid_id > 0 && event_start <= Now && Now < main_start;

    public bool isOpen() => raid_id > 0 && main_start <= Now && Now < event_end;

    // At the exact second of the close the raid is neither closed nor fought.
    public bool isClose() => isOpen() && close < Now;

    /// <summary>Without a raid this holds, as <see cref="isAfter"/> does.</summary>
    public bool isBefore() => raid_id < 1 || event_start != 0 && Now < event_start;

    public bool isAfter() => raid_id < 1 || event_end != 0 && event_end < Now;

    public bool IsRangeAppearRaidBoss() => IsRangeAppearRaidBoss(Now);

    public bool IsRangeAppearRaidBoss(int time) => raid_id >= 1 && main_start <= time && time < close;

    public bool isRaidAreaQuest(int quest_id) => raid_area_quest?.Contains(quest_id) ?? false;

    public string GetFullAttackHpAtkRateText(RaidStyle style)
    {
        var (hp, atk) = style switch
        {
            RaidStyle.Normal => (hp_up, atk_up),
            RaidStyle.Anger => (anger_hp_up, anger_atk_up),
            _ => (0, 0),
        };
        return string.Join('\u3000', new[] { Rate("HP", hp), Rate("ATK", atk) }.Where(text => text != ""));

        static string Rate(string stat, float rate) =>
            rate > 1 ? string.Create(CultureInfo.InvariantCulture, $"{stat}{rate}倍") : "";
    }

    public string GetEventGuideText()
    {
        if (isPreOpen())
            return "本編開始まであと" + DataManager.getDiffTime(main_start);
        if (isOpen() && !isClose())
            return "イベント終了まであと" + DataManager.getDiffTime(close);
        return isAfter() || isClose() ? "イベントは終了しました" : "イベントが開催されていません";
    }
}
