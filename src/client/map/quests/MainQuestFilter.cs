/*
 * Makes one button per hero with active story quests and keeps which one is chosen. Initialize
 * rebuilds the buttons and marks the default without telling the owner; a tap comes back from the
 * item as OnTouchItem, is marked here and then sent on. Both messages name their handler as text,
 * so a renamed handler would no longer be reached.
 */
namespace Veylorn;

/// <summary>A button for each hero whose story passes through the town. Its owner hears "SetHeroRefine".</summary>
public sealed class MainQuestFilter : Component
{
    public const string _playerPrefsMainQuestFilter = "MainQuestFilter";

    [Ui] Grid _gridMainQuestFilterItem;

    readonly List<MainQuestFilterItem> _itemList = [];
    SceneObject? _owner;
    int _refineHeroType = PanelNormalTown.AllHeroes;

    /// <returns>Whether that hero has quests here.</returns>
    public bool Initialize(SceneObject owner, IReadOnlyList<QuestDigest> questList, int defaultType)
    {
        _owner = owner;
        _itemList.ForEach(item => item.Object.DestroyNow());
        _itemList.Clear();
        var stories = questList.Where(quest => quest.IsV3MainQuest() && DataManager.quest.isActive(quest)).ToLookup(quest => quest.hero);
        // With quests of fewer than two heroes there is nothing to choose, so no buttons are made;
        // the return value still tells about the default.
        foreach (var hero in daQuest.HeroTypes.Where(hero => stories.Count >= 2 && stories.Contains(hero)))
        {
            var item = Resources.Instantiate<MainQuestFilterItem>("2D/Prefab/Map/Ver3/Town/MainQuestFilterItem", _gridMainQuestFilterItem.Object)!;
            item.Object.Name = $"{_itemList.Count:D3}_MainQuestFilterItem";
            item.Initialize(Object, hero, badge: stories[hero].Any(quest => !quest.IsV3Finished()), disable: false);
            _itemList.Add(item);
        }
        _gridMainQuestFilterItem.Reposition();
        Select(defaultType);
        return stories.Contains(defaultType);
    }

    void OnTouchItem(int heroType)
    {
        // A tap on the chosen hero lifts the filter.
        Select(heroType == _refineHeroType ? PanelNormalTown.AllHeroes : heroType);
        _owner?.Send("SetHeroRefine", _refineHeroType, required: true);
    }

    void Select(int heroType)
    {
        _refineHeroType = heroType;
        _itemList.ForEach(item => item.SetState(item.heroType == heroType));
    }
}
