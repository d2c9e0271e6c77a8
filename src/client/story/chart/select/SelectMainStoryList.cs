namespace Veylorn;

/// <summary>A card for each hero. While all are gathered around the first, his is the large one.</summary>
public sealed class SelectMainStoryList : Component
{
    const int GatheringStory = 7;
    const string Folder = "2D/Prefab/V3MainStorySelect/";

    [Ui] SceneObject _nullBonusInfo;
    [Ui] Label _labelBonusInfo;
    [Ui] SceneObject[] _nullNormalList, _nullSpecialList;

    public void Initialize()
    {
        var (quests, constants) = (DataManager.quest, DataManager.quest.V3MainConstantData);
        (_nullBonusInfo.Active, _labelBonusInfo.Text) = (constants.BonusInfoTxt.Length > 0, constants.BonusInfoTxt);
        var story = quests.GetNewestV3MainQuest(1)?.story;
        var isSpecial = story is GatheringStory or daQuestTree.V3_LAST_STORY_NO;
        foreach (var (i, holder) in (isSpecial ? _nullSpecialList : _nullNormalList).Index())
        {
            var (hero, isLarge) = (i + 1, isSpecial && i == 0);
            var card = Resources.Instantiate<SelectMainStoryItem>(Folder + (isLarge ? "SelectMainItem_L" : "SelectMainItem_M"), holder)!;
            card.Object.Name = $"SelectMainItem_{hero}";
            card.Initialize(hero, quests.GetNewestV3MainQuest(hero));
            if (isLarge)
                card.SetBgTexture(constants.IsMainStoryComplete(hero) ? "V3MainStory_ChapterEnd" : $"V3MainStory_{story}Chapter");
            else
                card.ShowFaces();
        }
    }
}
