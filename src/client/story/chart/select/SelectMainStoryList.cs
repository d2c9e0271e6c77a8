/*
 * Chooses between two layouts and fills their holders with cards. Initialize gathers each hero's
 * newest quest first, since both layouts read them from _latestDigestList. The leading hero's
 * progress alone decides: his finished story, the gathering chapter or the last chapter gives the
 * large card, each with its own background, and anything else gives equal cards.
 */
namespace Veylorn;

/// <summary>A card for each hero. While all are gathered around the first, and once his story is told, his is the large one.</summary>
public sealed class SelectMainStoryList : Component
{
    const int GatheringStory = 7, LeadingHero = (int)daQuest.HeroType.HOME_01;
    const string AllHeroGatheringTexture = "V3MainStory_7Chapter", V3LastStoryTexture = "V3MainStory_13Chapter", V3MainCompleteTexture = "V3MainStory_ChapterEnd";
    const string Folder = "2D/Prefab/V3MainStorySelect/";

    [Ui] SceneObject _nullBonusInfo;
    [Ui] Label _labelBonusInfo;
    [Ui] SceneObject[] _nullNormalList, _nullSpecialList;

    /// <summary>By hero: the newest main quest.</summary>
    QuestDigest?[] _latestDigestList = [];

    public void Initialize()
    {
        var constants = DataManager.quest.V3MainConstantData;
        (_nullBonusInfo.Active, _labelBonusInfo.Text) = (constants.BonusInfoTxt.Length > 0, constants.BonusInfoTxt);
        // Later read by hero number, so HeroTypes has to run from 0 without gaps.
        _latestDigestList = [.. daQuest.HeroTypes.Select(DataManager.quest.GetNewestV3MainQuest)];
        var story = _latestDigestList[LeadingHero]?.story;
        // Completion is asked first, so it wins even when his newest quest still belongs to the
        // last chapter.
        if (constants.IsMainStoryComplete(LeadingHero))
            InitLargeTypeList(V3MainCompleteTexture);
        else if (story is GatheringStory or daQuestTree.V3_LAST_STORY_NO)
            InitLargeTypeList(story == GatheringStory ? AllHeroGatheringTexture : V3LastStoryTexture);
        else
            InitNormalTypeList();
    }

    void InitNormalTypeList()
    {
        // The holders set the number of cards: hero 3 goes into holders[2], and the loop ends with
        // the hero whose number equals their count.
        for (var hero = LeadingHero; hero <= _nullNormalList.Length; hero++)
            CreateCard("SelectMainItem_M", _nullNormalList, hero).InitNormalItem(hero, _latestDigestList[hero]);
    }

    void InitLargeTypeList(string bgTexName)
    {
        CreateCard("SelectMainItem_L", _nullSpecialList, LeadingHero).InitLargeItem(LeadingHero, _latestDigestList[LeadingHero], bgTexName);
        for (var hero = LeadingHero + 1; hero <= _nullSpecialList.Length; hero++)
            CreateCard("SelectMainItem_M", _nullSpecialList, hero).InitNormalItem(hero, _latestDigestList[hero]);
    }

    static SelectMainStoryItem CreateCard(string template, SceneObject[] holders, int hero)
    {
        var card = Resources.Instantiate<SelectMainStoryItem>(Folder + template, holders[hero - 1])!;
        card.Object.Name = $"SelectMainItem_{hero}";
        return card;
    }
}
