using static Veylorn.WkitFontColorTag;

namespace Veylorn;

public sealed partial class PanelLvUpChara
{
    const int LandOfHeroes = 38;

    /// <summary>Level, HP and attack as they are now, and what HP and attack have gained.</summary>
    [Ui] Label[] _textLevelPre, _textLevelPost;
    /// <summary>Marks of HP and attack: a raised cap gives them a bonus.</summary>
    [Ui] SceneObject[] _nullBonus;

    void ShowValues(CharaResultInfo info, CharaLvInfo prev, CharaLvInfo now)
    {
        _textLevelPre[0].Text = IsAtEnd(info.cardIdx, now) ? $"{red}MAX{end}" : $"{Marked(now.lv, prev.lv)} / {Marked(now.maxlv, prev.maxlv)}";
        Show(1, now.hp, prev.hp);
        Show(2, now.atk, prev.atk);

        void Show(int row, int value, int before)
        {
            _textLevelPre[row].Text = Marked(value, before);
            _textLevelPost[row].Text = $"(+{StringUtil.IntToString(value - before)})";
            _nullBonus[row - 1].Active = prev.maxlv < now.maxlv && before < value;
        }
    }

    /// <summary>Neither a level nor a limit break is left.</summary>
    static bool IsAtEnd(long cardIdx, CharaLvInfo now) =>
        now.lv == now.maxlv && DataManager.user.player?.GetCardInfoByIndex(cardIdx) is { } card
        && card.GetCacheCharaParameter() is { } chara && card.limit_break >= chara.limit_break;

    static string Marked(int value, int before) =>
        value == before ? StringUtil.IntToString(value) : $"{green2}{StringUtil.IntToString(value)}{end}";

    static string NewQuestText(QuestDigest quest)
    {
        var area = DataManager.map.getAreaInfo(quest.area_id);
        var where = area?.isEventArea() == true ? $"{blue}在「{area.name}」{end}\n"
            : quest.area_id == LandOfHeroes ? $"{blue}在「{area?.name}{area?.GetAreaVersionText()}」{end}\n"
            : $"{blue}「{area?.name}{area?.GetAreaVersionText()}」{end}的\n{red}在「{area?.getPlace(quest.place_id)?.name}」{end}\n";
        return $"加深與夥伴之間的羈絆\n{where}發生了新的任務！";
    }
}
