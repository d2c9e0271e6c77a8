/*
 * Runs the list screen: its background, its guide, the badge and the way to the rewards, while the
 * paging lives in the other half of the class. Initialize is called once and fills the pages;
 * BringIn follows each time the screen appears and refreshes what may have changed meanwhile.
 * Dismiss only hides the screen, so the page and the filter survive a visit to a character.
 */
namespace Veylorn;

/// <summary>The first screen of the biographies: the list, the guide and the way to the completion rewards.</summary>
public sealed partial class PanelBiographiesTop : Component
{
    const int GuideDepth = 700;

    [Ui] Picture _backroundTexture;
    [Ui] SceneObject _nullFilter;
    [Ui] PanelNumCrc _totalGroupExpansionBadge;

    PanelMultipleTutorialDialog? _howToPlayDialog;
    PanelBiographiesRewardItem? _rewardWindow;

    public void Initialize(Camera uiCamera, Action<int> onTouchCharaItem)
    {
        _uiCamera = uiCamera;
        _initSrcCharaParamList = daGroupExpansion.GetOwnedSrcCharaList();
        // The pages get their callback before ReloadList gives them data.
        foreach (var page in _charaLists)
            page.Initialize(chara => onTouchCharaItem(chara.cid));
        ReloadList();
        _backroundTexture.LoadTextureFromBundle("Town", "TownBG_269", Object);
    }

    public void BringIn()
    {
        Object.Active = true;
        UpdateBonusBadgeNum();
        ResetInteriorRewardIcon();
        SequenceManager.FinishTransition();
        SequenceManager.ShowProgressIcon(false);
        if (BiographiesUtils.IsShowHowToPlay())
            CreateHowToPlayDialog();
    }

    public void Dismiss() => Object.Active = false;

    /// <summary>
    /// The filter panel is kept after use, so it must also be asked whether it is in. The guide and
    /// the reward window are destroyed on closing, so their existence is enough.
    /// </summary>
    public bool IsDisplayWindow() => _panelFilter && _panelFilter.IsPanelIn() || _howToPlayDialog || _rewardWindow;

    /// <summary>
    /// Also handed to the reward window, which calls it after each successful claim. At zero the
    /// badge is hidden.
    /// </summary>
    public void UpdateBonusBadgeNum()
    {
        var count = PanelBiographiesRewardItem.GetTotalGroupExpansionItemNum();
        _totalGroupExpansionBadge.Object.Active = count > 0;
        _totalGroupExpansionBadge.Initialize(count > 0 ? $"{count}" : "");
    }

    void OnTapTotalGroupExpansion()
    {
        if (IsDisplayWindow())
            return;
        Sfx.Play("SE_TOUCH");
        _rewardWindow = PanelBiographiesRewardItem.Create(_nullFilter);
        _rewardWindow?.Open(UpdateBonusBadgeNum);
    }

    void OnTouchHelp()
    {
        Sfx.Play("SE_TOUCH");
        CreateHowToPlayDialog();
    }

    void CreateHowToPlayDialog()
    {
        if (_howToPlayDialog)
            return;
        var guide = _howToPlayDialog = PanelMultipleTutorialDialog.CreateHowToPlay(_nullFilter)!;
        guide.Get<Panel>()?.Depth = GuideDepth;
        guide.Initialize(BiographiesUtils.HowToPlayTitle, BiographiesUtils.HowToPlayImageNames.Select(name => new AssetBundleInfo(BiographiesUtils.HowToPlayBundlePath, name)));
        guide.SetWebUrl("", HelpPage.Address(BiographiesUtils.HelpUrl));
        guide.BringIn(_ =>
        {
            // The guide counts as read only when it is closed, not when it opens.
            BiographiesUtils.SaveReadHowToPlayPrefs();
            guide.Dismiss(destroy: true);
        });
    }
}
