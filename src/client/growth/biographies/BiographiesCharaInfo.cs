/*
 * Shows a character's biography and leads to the group expansion panel and back. Create builds the
 * page, and BringIn loads a character, resolving any version to its source character. SetCharacter
 * is the common path for choosing a version and refreshes picture, heart, skills and goods.
 * Affection and expansion levels are read by _srcCharaId, while picture, skills and goods follow
 * _charaId. Fades and requests set _isAction, which holds the back button off.
 */
using System.Numerics;
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

/// <summary>One character's biography: its versions, the chosen one's picture, and either its goods or the colours of them all.</summary>
public sealed partial class BiographiesCharaInfo : Component
{
    enum DispMode { CharaGoods, GroupExpansion }

    const int EdgeDepth = 200;

    /// <summary>
    /// Indexed by DispMode, so the order must match the enum.
    /// </summary>
    static readonly string[] _switchButtonTexts = ["商品", "列傳記述"];

    [Ui] SceneObject _charaInfoRoot, _nullCommonDialog, _nullGroupExpansion, _touchBlock;
    [Ui] Label _charaNameLabel, _charaBelovedLvText;
    [Ui] Picture _charaTexture, _background;
    [Ui] Sprite _heartIcon;
    [Ui] ClipPlayer _belovedIconAnimation;
    [Ui] BiographiesCharaVersion _charaVersion;
    [Ui] BiographiesCharaGoods _switchGoodsArea;
    [Ui] BiographiesCharaGroupExpansion _switchGroupExpansionArea;
    [Ui] PanelCommonEdge _commonEdge;
    [Ui] CharaInfoSub _subWindow;

    SeqBiographies? _scene;
    SceneObject? _root3D;
    PanelNewGroupExpansion? _panelGroupExpansion;
    List<daGroupExpansion.OwnCharaPair> _ownCharaPairList = [];
    /// <summary>
    /// The first is the chosen version, the second the source character whose name is shown for all
    /// versions.
    /// </summary>
    charaParameter? _charaParam, _srcCharaParam;
    daGroupExpansion.SkillList? _groupExpansionSkillList;
    int _charaId, _srcCharaId;
    DispMode _currentDispMode;

    /// <summary>A fade or a request is under way.</summary>
    bool _isAction;

    DispMode OtherMode => _currentDispMode == DispMode.CharaGoods ? DispMode.GroupExpansion : DispMode.CharaGoods;

    /// <summary>
    /// Returns null when the prefab yields no page; Initialize is then skipped.
    /// </summary>
    public static BiographiesCharaInfo? Create(SceneObject parent, SceneObject root3D, SeqBiographies scene, bool startsWithGroupExpansion)
    {
        var page = Resources.Instantiate<BiographiesCharaInfo>("2D/Prefab/Biographies/Panel_BiographiesCharaInfo", parent);
        page?.Initialize(root3D, scene, startsWithGroupExpansion);
        return page;
    }

    void Initialize(SceneObject root3D, SeqBiographies scene, bool startsWithGroupExpansion)
    {
        (_root3D, _scene, _currentDispMode) = (root3D, scene, startsWithGroupExpansion ? DispMode.GroupExpansion : DispMode.CharaGoods);
        _background.LoadTextureFromBundle("Town", "TownBG_269", Object);
        _commonEdge.Initialize(Object, EdgeDepth, createCommonMenu: true);
        foreach (var button in new[] { ObjectType.Close, ObjectType.Back, ObjectType.SwitchState })
            _commonEdge.SetObjectActive(button, true);
        _charaVersion.Initialize(CallbackSelectItem);
        _switchGoodsArea.Initialize(CallbackReceiveGoods, CallbackReceiveAllGoods, CallbackGoodsPreview);
        // The lambda reads _charaId when it is tapped, so it opens the version chosen at that
        // moment.
        _switchGroupExpansionArea.Initialize(CallbackTypeLv, () => SwitchCharaInfoToGroupExpansion(null, _charaId));
        _subWindow.SetPanelDepth(EdgeDepth);
    }

    public void BringIn(int charaId)
    {
        Object.Active = true;
        _srcCharaId = DataManager.chara.getSrcOrOwnCharaId(charaId);
        (_srcCharaParam, _ownCharaPairList) = (DataManager.chara.get(_srcCharaId), daGroupExpansion.GetOwnCharaPairListFromSrcCid(_srcCharaId));
        // The versions must be in place before SetCharacter selects and focuses one of them.
        _charaVersion.SetCharacters(_srcCharaParam, _ownCharaPairList, showsParameters: true, showsBadge: true);
        _charaTexture.Object.Active = false;
        SetCharacter(BiographiesCharaVersion.OwnedOrFirst(_ownCharaPairList, charaId), focuses: true);
        // The mode is kept between calls, so the page reopens with the area last shown.
        ShowMode(_currentDispMode);
    }

    /// <summary>
    /// OnFrame relies on this to leave the back button to whichever window is open.
    /// </summary>
    public bool IsWindowOpen() =>
        _commonDialog || _panelGroupExpansion && _panelGroupExpansion.IsDisplayWindow() || _previewWindow && _previewWindow.IsOpen() || _commonEdge.IsDispDialog;

    public void SwitchGroupExpansionToCharaInfo(Action done) => Fade(() =>
    {
        // Read before the panel is dismissed. The list scrolls only if another version was chosen
        // there, and the caller's action comes last, when the page is complete.
        var last = _panelGroupExpansion!.CharaId();
        _panelGroupExpansion.Dismiss();
        ShowInks(false);
        SetCharacter(last, focuses: last != _charaId);
        done();
    });

    protected override void OnEnable() => Gestures.Listen(this, fingerDown: OnFingerDown);

    protected override void OnFrame()
    {
        // Polling comes last, so the button is not asked during a fade or request or under an open
        // window.
        if (_isAction || IsWindowOpen() || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        OnTouchBack();
    }

    void SetCharacter(int charaId, bool focuses)
    {
        (_charaId, _charaParam, _charaNameLabel.Text) = (charaId, DataManager.chara.get(charaId), _srcCharaParam?.name ?? "");
        _charaVersion.SetSelect(charaId);
        if (focuses)
            _charaVersion.FocusOnItem(charaId);
        _charaTexture.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(charaId), Object);

        var favor = DataManager.charaFavorLv.GetCharaFavorLv(_srcCharaId);
        _charaBelovedLvText.Text = $"{favor}";
        // The heart below reads this flag, so it must be set first. The higher threshold gives
        // gold, the lower one red with the animation, and anything less pink.
        _belovedIconAnimation.Object.Active = daCharaFavorLv.IsAndOverHeartIconChangeLevel02(favor);
        _heartIcon.SpriteName = daCharaFavorLv.IsAndOverHeartIconChangeLevel03(favor) ? CardListItem.GoldHeartIcon
            : _belovedIconAnimation.Object.Active ? CardListItem.RedHeartIcon : CardListItem.PinkHeartIcon;

        _groupExpansionSkillList = DataManager.groupExpansion.GetCharaGroupExpansion(charaId);
        _switchGroupExpansionArea.SetCharacter(charaId);
        // Needs the _charaParam set at the top of this method, since the goods are drawn from it.
        UpdateCharaGoodsRewardInfo();
    }

    void CallbackSelectItem(charaParameter version)
    {
        _subWindow.CloseWindow();
        // No focusing is needed, as the version was just tapped in the list.
        SetCharacter(version.cid, focuses: false);
    }

    void OnTouchSwitchState() => ShowMode(OtherMode);

    void ShowMode(DispMode mode)
    {
        _currentDispMode = mode;
        (_switchGoodsArea.Object.Active, _switchGroupExpansionArea.Object.Active) = (mode == DispMode.CharaGoods, mode == DispMode.GroupExpansion);
        // The switch button names the mode it leads to, not the one on show.
        _commonEdge.SetCardStatusType(_switchButtonTexts[(int)OtherMode]);
        _subWindow.CloseWindow();
    }

    void CallbackTypeLv(int colour)
    {
        var level = DataManager.user.player!.GetGroupExpansionLvs(_srcCharaId)[colour];
        // Level 0 means there is no ability to describe for this colour, so the tap does nothing.
        if (level == 0 || _groupExpansionSkillList is not { } group)
            return;
        Sfx.Play("SE_TOUCH");
        // The skill on display is read before the next line replaces it. With the window open on
        // skill 12, tapping 12 again closes it, while tapping 15 only swaps the text. A closed
        // window opens in either case.
        var (before, skillId) = (_subWindow.GetCurrentSkillID(), group.GetGroupExpansionSkillId(colour, level));
        _subWindow.SetInkAbilityDetail(DataManager.skill.get(skillId), $"{daGroupExpansion.AbilityNames[colour]} 　Lv.{level}");
        if (!_subWindow.IsWindowOpen() || before == skillId)
            _subWindow.Toggle();
    }

    void OnFingerDown(int finger, Vector2 at)
    {
        // Touching empty space, or something that is neither a button nor inside the window,
        // closes it. Buttons are left to their own handlers: if the touch closed the window first,
        // CallbackTypeLv would toggle it open again.
        if (Ui.HitTest(at)?.Object is not { } hit || hit.Get<Button>() is null && !hit.IsBelow(_subWindow.Object))
            _subWindow.CloseWindow();
    }

    void SwitchCharaInfoToGroupExpansion(Action? covered, int charaId) => Fade(() =>
    {
        // Runs within the transition, so the presentation of a finished expansion is removed
        // there. It is null when the page's own button led here.
        covered?.Invoke();
        // Activates the panel's parent before the panel is created under it and brought in.
        ShowInks(true);
        _panelGroupExpansion ??= PanelNewGroupExpansion.Create(_nullGroupExpansion)!;
        _panelGroupExpansion.Initialize(Object);
        _panelGroupExpansion.SetData(charaId, CallUpdateGroupExpansion, _ownCharaPairList);
        _scene!.ChangeState(SeqBiographies.State.GroupExpansion);
        _panelGroupExpansion.BringIn();
    });

    /// <summary>
    /// After a success the panel is loaded again through a fade for the same character; any other
    /// result changes nothing here.
    /// </summary>
    void CallUpdateGroupExpansion(DP_RESULT result, Action removePresentation)
    {
        if (result == DP_RESULT.OK)
            SwitchCharaInfoToGroupExpansion(removePresentation, _panelGroupExpansion!.CharaId());
    }

    /// <summary>
    /// The page and the expansion panel exclude each other, and the mode switch is offered only
    /// with the page.
    /// </summary>
    void ShowInks(bool show)
    {
        _subWindow.CloseWindow();
        _commonEdge.SetObjectActive(ObjectType.SwitchState, !show);
        (_charaInfoRoot.Active, _nullGroupExpansion.Active) = (!show, show);
    }

    void Fade(Action covered)
    {
        _isAction = true;
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            // Released before the action runs, so the action finds the page unlocked.
            _isAction = false;
            covered();
        });
    }

    void OnTouchBack()
    {
        _subWindow.CloseWindow();
        _scene!.OnClickExit();
    }

    void OnTouchClose() => _scene!.ChangeState(SeqBiographies.State.End);
}
