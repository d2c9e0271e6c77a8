/*
 * Stacks rows below the table by hand, from a running height that Clear sets back to 0. BringIn
 * chooses between an event's banners and the quest lists, and drops ended quests before showing
 * the latter. ReloadQuestList also serves the page after a favourite has changed.
 */
namespace Veylorn;

/// <summary>The portal's list: an event's banners, or the favourite and the last played quests.</summary>
public sealed class PortalBannerList : Component
{
    const string Folder = "2D/Prefab/Map/Ver3/Portal/";

    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _table;

    float _height;

    public void BringIn(PanelPortal portal, int time, PortalEvent entry)
    {
        if (entry.category == PortalEvent.Category.favorite_quest)
        {
            portal.DealTimeoutQuests();
            ReloadQuestList(portal);
            return;
        }
        Clear();
        // The index counts disabled banners too, so the names may skip numbers.
        foreach (var (index, banner) in Ordered(entry).Index())
            if (banner.IsEnable(time) && Resources.Instantiate<PortalBannerItem>(Folder + nameof(PortalBannerItem), _table) is { } row)
            {
                // Comes before Append, because the row's height is settled here.
                row.Initialize(portal, entry, banner);
                Append(row.Object, $"{index:D2}_{nameof(PortalBannerItem)}", row.Height);
            }
        _scrollView.ResetPosition();
    }

    public void ReloadQuestList(PanelPortal portal)
    {
        Clear();
        // The order must match the values of HeaderType, which index this array below; a further
        // type without a section would throw.
        List<QuestDigest>[] sections = [Digests(DataManager.user.favoriteQuests), Digests(DataManager.user.playedQuests)];
        portal.Icons?.AddIconTextures(null, sections.SelectMany(quests => quests).Select(quest => PortalQuestItem.IconOf(quest, portal.Icons)), unloadResources: false);
        foreach (var type in Enum.GetValues<PortalHeaderItem.HeaderType>())
            if (Resources.Instantiate<PortalHeaderItem>(Folder + nameof(PortalHeaderItem), _table) is { } section)
                Append(section.Object, $"{nameof(PortalHeaderItem)}_{type}", section.Initialize(portal, sections[(int)type], type));
        _scrollView.ResetPosition();
    }

    /// <summary>Of past stories the open ones come first, then the finished ones, then those that are only announced.</summary>
    static IEnumerable<BannerInfo> Ordered(PortalEvent entry) => (entry.banner ?? []).OfType<BannerInfo>()
        .OrderBy(banner => entry.category != PortalEvent.Category.past ? 0 : banner.IsCleared() ? 1 : banner.IsCommingSoonBanner() ? 2 : 0)
        .ThenByDescending(banner => banner.priority);

    /// <summary>
    /// A missing list gives an empty one, and ids without a digest are left out.
    /// </summary>
    static List<QuestDigest> Digests(List<int>? ids) => [.. (ids ?? []).Select(id => DataManager.quest.getDigestProgress(id)).OfType<QuestDigest>()];

    /// <summary>
    /// The right side is evaluated before anything is assigned, so the row gets the old height:
    /// after rows of 146 and 166, the third stands at -312.
    /// </summary>
    void Append(SceneObject row, string name, float height) => (row.Name, row.LocalY, _height) = (name, -_height, _height + height);

    void Clear()
    {
        // Copied first, as destroying a row changes the children being walked.
        foreach (var row in _table.Children.ToArray())
            row.DestroyNow();
        _height = 0;
    }
}
