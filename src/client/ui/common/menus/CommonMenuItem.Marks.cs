/*
 * Works out an entry's count badge, its event balloon and its NEW balloon, and keeps a visited
 * flag for each badge number in LocalSettings. UpdateBadge draws what BadgeOf decides.
 * CreateEventPop and UpdateNew share the one _menuEventPop, so whichever runs later sets the text;
 * Initialize calls UpdateNew last, and NEW wins.
 */
namespace Veylorn;

// How much waits behind an entry, what goes on there, and whether the player has been there.
public sealed partial class CommonMenuItem
{
    /// <summary>With the badge number, tells that the player has visited that screen.</summary>
    public const string NewDispPlayerPrefsBase = "FooterIconNew_";

    const string WeaponSkinSeenKey = "WeaponSkinChangeOpenInfo";

    EventBadgeData.BadgeNo Badge => s_badgeList[(int)_commonMenuType];

    public void UpdateBadge(int serverTime)
    {
        var type = BadgeOf(serverTime, out var count);
        if (type == BadgeType.None)
        {
            // The field is cleared together with the object, so that a later count builds a new
            // badge.
            _panelNumCrc?.Object.Destroy();
            _panelNumCrc = null;
            return;
        }
        if (!_panelNumCrc)
            _panelNumCrc = Resources.Instantiate<PanelNumCrc>(BadgeTemplate, _nullNumCrc);
        if (type == BadgeType.Text)
            _panelNumCrc?.Initialize("！");
        else
            _panelNumCrc?.Initialize(count, BadgeMax);
    }

    BadgeType BadgeOf(int time, out int count)
    {
        count = 0;
        if (!DataManager.isInitialize)
            return BadgeType.None;
        if (_commonMenuType == CommonMenuType.Lottery)
            return CanDraw(time) ? BadgeType.Text : BadgeType.None;
        // A group shows the count of an entry inside it: Alcana that of Biographies, Weapon that
        // of Alchemy. If a guard fails, such as a null explorer_list, the case falls through to 0
        // and no badge appears.
        count = _commonMenuType switch
        {
            CommonMenuType.Alcana or CommonMenuType.Biographies => PanelBiographiesRewardItem.GetTotalGroupExpansionItemNum(),
            CommonMenuType.Weapon or CommonMenuType.Alchemy => DataManager.alchemy.GetCreatableRecipeNum(),
            CommonMenuType.SearchMaterial when DataManager.search.explorer_list is not null => DataManager.search.GetFinishNum(),
            CommonMenuType.Sortie when DataManager.sortie.IsValidPlayerRank() && DataManager.sortie.GetOpeningSortieInfo(time) is not null =>
                DataManager.sortie.playData?.playable ?? 0,
            CommonMenuType.Friend => DataManager.user.offeredCount?.cnt ?? 0,
            _ => 0,
        };
        return count > 0 ? BadgeType.Value : BadgeType.None;
    }

    /// <summary>
    /// The ad draw counts even when gachaRollInfo is null, but needs its setting turned on.
    /// </summary>
    static bool CanDraw(int time) =>
        DataManager.gacha.gachaRollInfo is { } rolls && (rolls.IsRollableInPayGacha(time) || rolls.IsRollableInFreeGacha(time))
        || PanelStandardSetting.IsAdGachaShowBadgeSetting() && DataManager.adreward.Gacha.IsShowBadge(time);

    /// <summary>Shows what the server says about this entry just now.</summary>
    public void CreateEventPop()
    {
        foreach (var news in DataManager.eventBadge.GetNowEventBadgeList() ?? [])
        {
            var menu = news.GetMenuNo();
            // Sortie has the badge number Invalid, so it gets no event balloon here.
            if (menu == EventBadgeData.BadgeNo.Invalid || menu != Badge || string.IsNullOrEmpty(news.text))
                continue;
            if (menu == EventBadgeData.BadgeNo.Lottery && LocalSettings.GetInt(SeqLottery.GachaNewKey) == news.start)
                continue;
            // With several matching news the last one stays, since AddPop destroys the balloon
            // before it.
            AddPop(news.text);
        }
    }

    public void UpdateNew()
    {
        var isNew = _commonMenuType switch
        {
            CommonMenuType.WeaponSkinChange => LocalSettings.GetInt(WeaponSkinSeenKey) == 0,
            CommonMenuType.Expansion => HasExpansionManager.IsMoreByPlayerPrefs(),
            _ => false,
        };
        if (!isNew)
            return;
        // A balloon already there just changes its text; its tween isn't started over.
        if (_menuEventPop)
            _menuEventPop.SetText("NEW");
        else
            AddPop("NEW");
    }

    void AddPop(string text)
    {
        // One balloon has room for one message.
        _menuEventPop?.Object.Destroy();
        _menuEventPop = Resources.Instantiate<MenuEventPop>(PopTemplate, _nullMenuEventPop);
        _menuEventPop?.SetText(text);
        _tweenMenuEventPop.Finish();
        _tweenMenuEventPop.ResetToStart();
    }

    public static void SetGoneScene(EventBadgeData.BadgeNo badgeNo)
    {
        LocalSettings.Set(KeyOf(badgeNo), 1);
        LocalSettings.Save();
    }

    public static bool IsGoneScene(EventBadgeData.BadgeNo badgeNo) => LocalSettings.GetInt(KeyOf(badgeNo)) == 1;

    /// <summary>
    /// Removes the visited flags alone; WeaponSkinSeenKey is a separate key and stays.
    /// </summary>
    public static void ClearAllGoneScene()
    {
        foreach (var badge in Enum.GetValues<EventBadgeData.BadgeNo>())
            LocalSettings.Delete(KeyOf(badge));
    }

    /// <summary>
    /// Number 7 gives "FooterIconNew_0007". The key holds the enum's number, so renumbering BadgeNo
    /// would tie stored flags to other screens.
    /// </summary>
    static string KeyOf(EventBadgeData.BadgeNo badge) => $"{NewDispPlayerPrefsBase}{(int)badge:D4}";
}
