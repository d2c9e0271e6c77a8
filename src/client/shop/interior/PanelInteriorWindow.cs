/*
 * Hosts the shop and the list of owned furniture in one window, with a single row of tab buttons
 * and one model viewer between them. Initialize builds all of these once; BringIn then picks the
 * panel for the mode, opens it and refreshes the tabs. _panelInteriorBase is the panel in use, and
 * the tab methods need it set. Closing hides the window and its viewer and returns the
 * headquarters to the Interior mode.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

/// <summary>The room's window for furniture: the shop, or what the player owns. Each keeps its tab and choice while the room stands.</summary>
public sealed partial class PanelInteriorWindow : DialogBase
{
    [Ui] Label _title;
    [Ui] Sprite _interiorTypeScrollBase;
    [Ui] Grid _interiorTypeGrid;
    [Ui] PanelInteriorShop _panelInteriorShop;
    [Ui] PanelInteriorPossessionList _panelInteriorPossessionList;
    [Ui] SceneObject _nullCommonDialog;

    readonly List<InteriorButton> _typeButtonList = [];
    PanelInteriorBase? _panelInteriorBase;

    /// <summary>Its camera draws every frame, so it is hidden with the window.</summary>
    CharaModelWithRenderTexture? _viewer;
    PanelWebDialog? _webDialog;

    public bool IsDisplayDialog => _webDialog || _panelInteriorBase is { IsDisplayDialog: true };

    public static PanelInteriorWindow? Create(SceneObject? parent) => Create<PanelInteriorWindow>("2D/Prefab/Headquarters/Interior/Panel_Interior_Window", parent);

    /// <param name="root3D">Where the preview's model stands; without it there is no preview.</param>
    public override void Initialize(SceneObject? root3D)
    {
        // Both panels get this same viewer, or null if there is no root, in which case they turn
        // their pictures off.
        var viewer = _viewer = root3D ? Resources.Instantiate<CharaModelWithRenderTexture>("2D/Prefab/Character/CharaModelWithRenderTexture", root3D) : null;
        _panelInteriorShop.Initialize(this, _nullCommonDialog, viewer, InteriorEntry.OnSale());
        _panelInteriorPossessionList.Initialize(this, _nullCommonDialog, viewer, InteriorEntry.Owned());
        // One button is made for each set type, and its index in the list later serves as the tab
        // number.
        foreach (var _ in InteriorDefine.SetTypeNames)
            _typeButtonList.Add(Resources.Instantiate<InteriorButton>("2D/Prefab/Headquarters/Interior/Btn_InteriorType", _interiorTypeGrid.Object)!);
        _interiorTypeGrid.Reposition();
        // The viewer stays off until BringIn, and must be hidden only after the panels have set up
        // its texture.
        viewer?.Object.Active = false;
    }

    public void BringIn(ModeHeadquarters panelType, bool doTweenAnimation)
    {
        // The conditions of some offers count finished quests, which only a logged-in player has.
        if (_panelInteriorBase is null && DataManager.session.uid > 0)
            DataManager.accessor.getUserPlayedProgress(_ => _panelInteriorBase?.UpdateGroupLineupDisplay());
        var isShop = panelType == ModeHeadquarters.Shop;
        BringIn();
        // The viewer is switched on before Open, which chooses a piece and shows its model.
        _viewer?.Object.Active = true;
        (_panelInteriorShop.Object.Active, _panelInteriorPossessionList.Object.Active) = (isShop, !isShop);
        (_title.Text, _interiorTypeScrollBase.SpriteName) = isShop ? ("室內裝飾品商店", "Hea_Deco_01") : ("持有的室內裝飾品", "Hea_Deco_03");
        // This has to be set before ShowTypes, which reads the tab and the entries from it.
        _panelInteriorBase = isShop ? _panelInteriorShop : _panelInteriorPossessionList;
        _panelInteriorBase.Open();
        ShowTypes();
        if (!doTweenAnimation)
            _dialogTweener.Finish();
    }

    /// <summary>After a purchase.</summary>
    public void UpdateInteriorTableInfo()
    {
        // Only the data is replaced here; the owned list builds its rows from it when it is next
        // opened.
        _panelInteriorPossessionList.Entries = InteriorEntry.Owned();
        ShowTypes();
    }

    void OnTouchCloseButton()
    {
        if (_isPlayingTween)
            return;
        Sfx.Play("SE_CANCEL");
        Dismiss(destroy: false);
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _viewer?.Object.Active = false;
        // This runs however the window was closed, so the close button and the placing of a piece
        // both end in the Interior mode.
        HeadquartersManager.Instance?.ChangeMode(ModeHeadquarters.Interior);
    }

    /// <summary>
    /// While a dialog is up the window doesn't take the back key, so the key can't close the window
    /// beneath it.
    /// </summary>
    protected override bool TakesBackKey => _isOpen && !IsDisplayDialog;
    protected override void OnBackKey() => OnTouchCloseButton();

    void ShowTypes()
    {
        var panel = _panelInteriorBase!;
        // The buttons are set up anew on each call, so the highlight and the new marks follow the
        // current panel. A tab is marked if any of its entries is new.
        foreach (var (tab, button) in _typeButtonList.Index())
            button.SetTypeInfo(tab, tab == panel.Tab, panel.Entries.Exists(entry => entry.Tab == tab && entry.hasNew), () => OnTouchInteriorType(tab));
    }

    void OnTouchInteriorType(int tab)
    {
        _panelInteriorBase!.ChooseTab(tab);
        ShowTypes();
    }

    void OnTouchHelp()
    {
        Sfx.Play("SE_TOUCH");
        // The server time in the query gives each opening a different address.
        var address = DataAccessor.getWebURL2($"help/about_interior.html?v={DataManager.getServerTimeMsec()}");
        _webDialog = MapCommonUtil.CreateWeb(Object, "", address, DataManager.session.setNewsShown, alwaysHideGoBackButton: false);
    }
}
