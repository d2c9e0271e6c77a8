/*
 * Sorts the rows of a banner table under an event tab and a quest tab, and folds its groups of
 * stories. OnTapTab records the tab and calls ResetBannerPosition, which shows the rows that
 * belong to it; with no tab chosen yet, the latter picks one and goes through OnTapTab itself. The
 * table is optional, and without it the row queries are empty, so these methods pass over nothing.
 */
namespace Veylorn;

// The older table of banners with its two tabs. The strip has taken its place: the template has neither, and nothing puts a banner into it.
public sealed partial class PanelHome
{
    public enum BannerTabType { BannerTab_Null = -1, BannerTab_Event, BannerTab_Quest, Max }

    const int FirstEpisodes = 2;

    [Ui(Optional = true)] Table? _nullEventBanner;
    [Ui(Optional = true)] Toggle[]? _bannerTab;

    BannerTabType _currentTabType = BannerTabType.BannerTab_Null;
    bool _isChainTabOpen, _isSideTabOpen;

    /// <summary>
    /// Without rows this is true, so nobody waits for a table that isn't there.
    /// </summary>
    public bool isAllBannerReady() => TableRows<TopBannerItem>().TrueForAll(row => row.isTextureReady());
    public int getLimitedBannerNum() => TableRows<TopBannerItem>().Count(row => row.isLimited());
    public void setAllBannerActive(bool active) => TableRows<TopBannerItem>().ForEach(row => row.setTextureActive(active));

    public void OnTapTabEvent() => OnTapTab(BannerTabType.BannerTab_Event);
    public void OnTapTabQuest() => OnTapTab(BannerTabType.BannerTab_Quest);

    public void OnTapTab(BannerTabType type)
    {
        if (type == _currentTabType)
            return;
        // The first tab is chosen by the code, not by a tap, so it makes no sound.
        if (_currentTabType != BannerTabType.BannerTab_Null)
            Sfx.Play("SE_TOUCH");
        (_currentTabType, _isChainTabOpen, _isSideTabOpen) = (type, false, false);
        _bannerTab?.ElementAtOrDefault((int)type)?.SetSilently(true);
        ResetBannerPosition();
        _nullEventBanner?.Object.GetAbove<ScrollView>()?.ResetPosition();
    }

    public void ResetBannerPosition()
    {
        if (_currentTabType == BannerTabType.BannerTab_Null)
        {
            // True while the next main quest's episode has an index below 2; without a quest or
            // its episode it is false.
            var isBeginning = DataManager.quest.nextMainQuest is { } next && DataManager.episode.getEpisodeDesc(next.quest_id)?.index < FirstEpisodes;
            OnTapTab(isBeginning || DataManager.navigation.data is { isEvent: false } ? BannerTabType.BannerTab_Quest : BannerTabType.BannerTab_Event);
            // OnTapTab has already called this method again with a tab set, so the layout is done.
            return;
        }
        var showsEvents = _currentTabType == BannerTabType.BannerTab_Event;
        foreach (var row in TableRows<TopBannerItem>())
            row.setTextureActive(row.isLimited() == showsEvents);
        foreach (var row in TableRows<TopBannerChain>())
            row.Object.Active = !showsEvents && row.getBannerType() is BannerType.ChainQuest or BannerType.SideStory or BannerType.CollaboStory or BannerType.MainStory;
        _nullEventBanner?.Reposition();
    }

    void FoldStories(BannerType kind, ref bool isOpen)
    {
        isOpen = !isOpen;
        foreach (var row in TableRows<TopBannerChain>().Where(row => row.getBannerType() == kind))
        {
            // Opening shows the rows, but closing leaves them active so that their animation can
            // play; finishStoryBannerAnimation later hides those of SideStory.
            row.Object.Active |= isOpen;
            row.startAnimation(isOpen);
        }
        _nullEventBanner?.Reposition();
    }

    void finishStoryBannerAnimation()
    {
        foreach (var row in TableRows<TopBannerChain>().Where(row => row.getBannerType() == BannerType.SideStory))
            row.Object.Active = _isSideTabOpen;
        _nullEventBanner?.Reposition();
    }

    /// <summary>
    /// Hidden rows are included, or a row once switched off could not be found to be shown again.
    /// </summary>
    List<T> TableRows<T>() where T : Component => _nullEventBanner?.Object.GetAllBelow<T>(inactive: true) ?? [];
}
