using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The level-up after a search: the common screen, with words of its own for a quest that has opened.</summary>
public sealed class PanelLvUpSearch : Component
{
    [Ui] PanelLvUpChara _screen;

    public bool IsDone() => _screen.IsDone();

    public static PanelLvUpSearch Create(SceneObject parent) => Resources.Instantiate<PanelLvUpSearch>(SearchUtil.Templates + "Panel_LvUpSearch", parent)!;

    public void SetLevelUpInfo(CharaResultInfo info)
    {
        (_screen.QuestText, _screen.AbilityWindow) = (NewQuestText, PanelSupAbiEffect.Type.LeftDialogAnchorOn);
        PanelLvUpChara._newQuestCharaList.Remove(info.charaID);
        _screen.SetLevelUpInfo(info);
    }

    static string NewQuestText(QuestDigest quest)
    {
        var area = DataManager.map.getAreaInfo(quest.area_id);
        // These two areas have no places.
        var where = quest.area_id is 36 or 38 ? $"{blue}「{area?.name}」{end}"
            : $"{blue}「{area?.name}{area?.GetAreaVersionText()}」{end}的\n{red}「{area?.getPlace(quest.place_id)?.name}」{end}";
        return $"由於和同伴的羈絆加深\n{where}在\n發生了新的任務！";
    }
}
