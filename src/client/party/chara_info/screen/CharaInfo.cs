namespace Veylorn;

/// <summary>
/// All that is known of one card, over the screen that owns it. The owner hears by message when the player leaves:
/// "OnClickExit", "OnClickExitNoFade", "OnClickMap" or "OnClickCompose".
/// </summary>
public sealed partial class CharaInfo : Component, IWindow
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/Panel_CharaInfo";
    const int EdgeDepth = 305;

    /// <summary>By job.</summary>
    public static readonly string[] _jobTypeName = ["戰士", "弓手", "魔法師", "僧侶", "騎士", ""];
    /// <summary>By rarity.</summary>
    public static readonly string[] _rarityTxt = ["", "N", "HN", "R", "SR", "SSR", "UR"];

    [Ui] SceneObject _panelInfo, _nullEdge, _nullEventPlayer, _nullModelView;
    [Ui] CharaInfoCard _card;
    [Ui] Picture _modelPicture;
    [Ui] CharaInfoStatus _panelArcanaStatus;
    [Ui] PanelCharaDetail _panelCharaDetail;
    [Ui] CharaInfoObjPlaces _objPlaces;

    SceneObject? _parentObj;
    PanelCommonEdge? _commonEdge;
    /// <summary>The screen's own main menu, which asks it to save before it leaves. An owner's menu asks the owner.</summary>
    PanelCommonMenu? _hookedMenu;
    CharaInfoModelCtrl? _charaInfoModel;
    SePlayer.SEPoolCtrl? _currentVoice;
    long _curComposeBase;

    public SceneObject CharaInfoRoot => Object.Parent!;

    public static CharaInfo? Create(SceneObject? parent) => parent ? Resources.Instantiate<CharaInfoHead>(TemplatePath, parent)?.GetCharaInfo() : null;

    public static void SetLayerRecursively(SceneObject root, int layer) => root.SetLayer(layer);

    /// <param name="cam2d">The owner's camera, which draws the screen with the rest of its interface.</param>
    /// <param name="commonMenu">The owner's main menu; without one, the types that offer it get their own.</param>
    public void Initialize(Camera? cam2d, SceneObject parent, SideMenuType sideMenuType, SceneObject? root3D = null, PanelCommonMenu? commonMenu = null)
    {
        if (!_charaInfoModel)
        {
            _charaInfoModel = Resources.Instantiate<CharaInfoModelCtrl>(CharaInfoModelCtrl.TemplatePath, root3D);
            _charaInfoModel?.Initialize(_modelPicture);
        }
        HideModels(true);
        (_parentObj, _selectedQuest, _zoomIn, _modelDisable) = (parent, null, false, false);
        _card.Initialize(() => _modelDisable = false);

        var hasOwnMenu = OfferOf(sideMenuType).HasFlag(Offer.OwnMenu) && !commonMenu;
        _commonEdge ??= Resources.Instantiate<PanelCommonEdge>("2D/Prefab/Common/Ver3/Panel_CommonEdge", _nullEdge)!;
        _commonEdge.Initialize(Object, EdgeDepth, createCommonMenu: hasOwnMenu);
        if (commonMenu)
            _commonEdge.SetCommonMenu(commonMenu);
        HookMenu(hasOwnMenu ? _commonEdge.panelCommonMenu : null);
        SetMenuType(sideMenuType);
    }

    public bool isHide() => !_panelInfo.Active;
    public bool IsShow() => _panelInfo.Active;
    bool IWindow.IsOpen() => IsShow();

    public void Hide(bool hide = true)
    {
        StopVoice();
        if (hide)
            CloseSubWindows();
        _panelInfo.Active = !hide;
        HideModels(hide);
        _charaInfoModel?.DisableModelView(hide);
        if (hide)
            return;
        _isDramaPlaying = false;
        _panelArcanaStatus.ResetWeaponInfo();
    }

    public void HideCharaModel(bool hide) => _charaInfoModel?.Hide(hide);
    public void HideWeaponModel(bool hide) => _charaInfoModel?.HideWeapon(hide);

    /// <summary>Ends its use; the objects are the owner's to destroy.</summary>
    public new void Destroy()
    {
        StopRoutines();
        StopSkillVoice();
        _panelCharaDetail.StopCharaDetailVoices();
        _card.ClearLoadedHiResTexture();
        _charaInfoModel?.Destroy();
        _charaInfoModel = null;
        HookMenu(null);
    }

    public void StopVoice()
    {
        StopSkillVoice();
        _panelCharaDetail.StopCharaDetailVoices();
    }

    public void StopSkillVoice()
    {
        _currentVoice?.Stop();
        _currentVoice?.ReqDestroy();
        _currentVoice = null;
    }

    public void CloseSubWindows()
    {
        ResetDetailWindows();
        _panelArcanaStatus.CloseSubWindow();
        if (IsCharacter && _panelArcanaStatus.IsWeaponInfoOpen())
            _panelArcanaStatus.ToggleWeaponInfo();
    }

    public void ResetDetailWindows() => _panelCharaDetail.ResetSubWindows();
    public void ResetSubWindow(PanelCharaDetail.CharaDetailType type) => _panelCharaDetail.ResetSubWindow(type);

    /// <summary>Undoes what a way out has chosen that the owner then refused: the base card of the power-up button, the quest of a jump.</summary>
    public void ResetStaticData() => (PanelCompose._lastSelectCharaIdx, _selectedQuest) = (_curComposeBase, null);

    protected override void OnCreate() => _curComposeBase = PanelCompose._lastSelectCharaIdx;
    protected override void OnDestroy() => Destroy();

    void HookMenu(PanelCommonMenu? menu)
    {
        _hookedMenu?.OnCommonMenuExec -= SaveLockAndWeapon;
        _hookedMenu = menu;
        _hookedMenu?.OnCommonMenuExec += SaveLockAndWeapon;
    }

    void HideModels(bool hide)
    {
        HideCharaModel(hide);
        HideWeaponModel(hide);
    }

    void StopRoutines()
    {
        _card.StopLoading();
        _charaInfoModel?.StopCoroutines();
    }

    void Tell(string message, object? argument = null) => _parentObj?.Send(message, argument);
}
