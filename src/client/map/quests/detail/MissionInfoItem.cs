/*
 * Shows one mission as a line of text, an icon for the reward and colours that tell whether it is
 * cleared. Initialize writes the text through TextOf and sets the icon; SetClear paints the state,
 * either at once or from the routine that PlayEffect starts.
 */
namespace Veylorn;

/// <summary>One mission of a quest, with what it brings.</summary>
public sealed class MissionInfoItem : Component
{
    /// <summary>
    /// Jobs is read by the parameter of mission 7, Members by the mission id minus 15, so id 16
    /// takes its second entry. Members has no bounds check: its five entries must match ids 15 to
    /// 19.
    /// </summary>
    static readonly string[] Jobs = ["戰士", "弓手", "魔法師", "僧侶", "騎士"], Members = ["戰士", "弓箭手", "魔法師", "僧侶", "騎士"];
    static readonly string[] Weapons = ["斬", "打", "突", "弓", "魔", "聖", "未", "全", "拳", "銃", "狙", "盾"], Rarities = ["", "N", "HN", "R", "SR", "SSR", "UR"];
    static readonly string[] StrChain = ["", "1st Chain以上", "2nd Chain以上", "3rd Chain以上", "MAX Chain"];

    [Ui] Label _labelMission;
    [Ui] CommonItemIcon _icon;
    [Ui] Sprite _spriteBase;
    [Ui] ClipPlayer _animation;

    /// <summary>
    /// The id picks the sentence and the parameter fills it. An index outside a table gives null,
    /// which prints as nothing, and an unknown id gives an empty text. Mission 6 divides whole
    /// numbers: 1250 shows 12 seconds.
    /// </summary>
    public static string TextOf(MissionParam mission) => (mission.id, mission.param) switch
    {
        (0, _) => "無",
        (1, _) => "必殺技了結",
        (2, _) => "無使用必殺技過關",
        (3, _) => "無負傷者",
        (4, _) => "無接關過關",
        (5, var cost) => $"COST{cost}以下過關",
        (6, var hundredths) => $"{hundredths / 100}秒以內過關",
        (7, var job) => $"職種只有「{Jobs.ElementAtOrDefault(job)}」過關",
        (8, var weapon) => $"武器種只有「{Weapons.ElementAtOrDefault(weapon)}」過關",
        (9, var rarity) => $"稀有度只有「{Rarities.ElementAtOrDefault(rarity)}」以下過關",
        (10, _) => "使用傳授必殺技過關",
        (11, var home) => $"所屬只有「{DataManager.home.find(home)?.name}」過關",
        (12, var times) => $"必殺技使用{times}回過關",
        (13, var chain) => $"{StrChain.ElementAtOrDefault(chain)}過關",
        (14, var damage) => $"最大傷害{damage}以上過關",
        ( >= 15 and <= 19, var count) => $"{Members[mission.id - 15]}{count}人以上過關",
        _ => "",
    };

    public void Initialize(MissionParam missionParam, ItemDetail? reward, CardResourceManager? resourceManager)
    {
        _labelMission.Text = TextOf(missionParam);
        if (reward is not null)
            _icon.Initialize(reward.type, reward.id, resourceManager, null, false);
    }

    public void SetClear(bool clear)
    {
        (_labelMission.Color, _spriteBase.Color) = clear ? (Color.Black, Color.Parse("E5B36A")) : (Color.Parse("5A4330"), Color.Parse("F7E8C6"));
        _icon.SetColor(clear ? Color.Parse("606060") : Color.White);
    }

    public void PlayEffect(float delay, bool isPlaySe) => StartRoutine(Clear(delay, isPlaySe));

    /// <summary>
    /// The colours change after the wait, so the item keeps its old look until its turn comes.
    /// </summary>
    IEnumerator Clear(float delay, bool isPlaySe)
    {
        yield return Wait.Seconds(delay);
        SetClear(true);
        _animation.Play("Town_MissionInfoItem_change01");
        if (isPlaySe)
            Sfx.Play("SE_MISSION_CLEAR_QX3");
        OneShotEffect.Play("Map/Ver3/Town/QuestIconGet01", _icon.Object);
    }
}
