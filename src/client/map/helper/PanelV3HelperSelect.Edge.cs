/*
 * Handles the screen's title, its edge buttons and the windows they open. CreateCommonEdge sets
 * the buttons up once the mode is known, and ShowStep then switches them between the helper list
 * and the party check. Taps on close, back and party are passed to PanelHelperSelect, while
 * sorting, union passives and the total war page open windows here. The tutorial rule in IsFree is
 * applied wherever the edge buttons for leaving, the party or the menu are switched, so callers
 * need not check it. The chosen honor display is kept in the local settings.
 */
using static Veylorn.FriendSwitchHonorInfo;
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

// The title, the buttons at the edge and the windows that they open.
public sealed partial class PanelV3HelperSelect
{
    public const string HelperHonorInfoSwitchModePrefsName = "HelperHonorInfoSwitchModePrefs";
    /// <summary>
    /// The order here is the order in which the switch button steps through the modes.
    /// </summary>
    public static readonly SwitchMode[] HelperHonorInfoSwitchModeList = [SwitchMode.Cycle, SwitchMode.OnlyComment, SwitchMode.OnlyHonor];

    static readonly Color TowerTitleColor = Color.Parse("484440"), TowerMarkColor = Color.Parse("BBF4FFE1"), MarkColor = Color.Parse("FFFFFF40");

    [Ui] PanelCommonEdge _panelCommonEdge;
    [Ui] SceneObject _frame, _nullWindows;
    [Ui] Label _labelSceneName;
    [Ui] Sprite _spriteSceneName, _spriteMark;
    Color _bgTitleColorStandard, _bgTitleColorTowerEx;
    PanelSortFilter? _panelFilter;
    UnionPassiveWindow? _unionPassiveWindow;
    PanelWebDialog? _webDialog;
    SwitchMode _friendInfoSwitchMode;

    public PanelCommonMenu? CommonMenu => _panelCommonEdge.panelCommonMenu;

    /// <summary>The tutorial leaves only the way forward.</summary>
    static bool IsFree => !SequenceManager.IsTutorial();

    /// <summary>
    /// True as soon as one window of the screen, its edge or its quest bar is up.
    /// </summary>
    public bool IsDispWindow() => _panelQuestInfoBar.IsDispWindow() || _panelFilter || _panelCommonEdge.IsDispDialog || _webDialog || _unionPassiveWindow;

    public static void ClearHonorInfoSwitchPrefs() => LocalSettings.Delete(HelperHonorInfoSwitchModePrefsName);
    public static SwitchMode LoadSetHonorInfoSwitch() => (SwitchMode)LocalSettings.GetInt(HelperHonorInfoSwitchModePrefsName);

    public static void SaveHonorInfoSwitch(SwitchMode mode)
    {
        LocalSettings.Set(HelperHonorInfoSwitchModePrefsName, (int)mode);
        LocalSettings.Save();
    }

    /// <summary>
    /// Steps on and wraps round: OnlyHonor at index 2 gives (2 + 1) % 3 = 0, hence Cycle. A mode
    /// that is not listed has index -1 and also leads to Cycle.
    /// </summary>
    public static SwitchMode GetNextHonorInfoMode(SwitchMode mode) =>
        HelperHonorInfoSwitchModeList[(Array.IndexOf(HelperHonorInfoSwitchModeList, mode) + 1) % HelperHonorInfoSwitchModeList.Length];

    public void SetHonorInfoMode(SwitchMode mode)
    {
        _panelHelperSelect.SetHonorInfoMode(_friendInfoSwitchMode = mode);
        // The button is labelled with the mode that a tap would bring, not the current one.
        _panelCommonEdge.SetFriendInfoSwitchModeLabel((int)GetNextHonorInfoMode(mode));
        SaveHonorInfoSwitch(mode);
    }

    public void SetTowerMode(bool enable)
    {
        (_labelSceneName.Color, _labelSceneName.EffectColor) = enable ? (TowerTitleColor, Color.White) : (Color.White, Color.Black);
        (_spriteSceneName.SpriteName, _spriteMark.Color) = enable ? ("Tow_name_base05", TowerMarkColor) : ("Tow_name_base", MarkColor);
        var isHard = DataManager.tower.NowTowerType == daTower.TowerType.Hard;
        // The gradient runs from white to a colour for the tower's kind; null removes it outside
        // the tower.
        _spriteSceneName.Gradient = enable ? (Color.White, isHard ? _bgTitleColorTowerEx : _bgTitleColorStandard) : null;
    }

    /// <summary>The title and the buttons of the list, or of the party check.</summary>
    internal void ShowStep(string title, bool canSort, bool isPartyCheck)
    {
        _labelSceneName.Text = title;
        _panelCommonEdge.SetObjectActive(ObjectType.Sort, canSort);
        // The honor switch follows the sort button, as both act on the helper list.
        _panelCommonEdge.SetObjectActive(ObjectType.FriendInfoSwitch, canSort);
        _panelCommonEdge.SetObjectActive(ObjectType.Party, isPartyCheck && IsFree);
        // Needs three things at once: the party check, no tutorial and the feature released for
        // the player.
        _panelCommonEdge.SetObjectActive(ObjectType.UnionPassive, isPartyCheck && IsFree && DataManager.unionPassive.IsReleased());
        _panelCommonEdge.SetObjectActive(ObjectType.Back, IsFree);
    }

    internal void SetPartyButtonsEnable(bool enable)
    {
        // Asking to enable has no effect in the tutorial; disabling works regardless.
        _panelCommonEdge.SetObjectEnable(ObjectType.Party, enable && IsFree);
        _panelCommonEdge.SetObjectEnable(ObjectType.UnionPassive, enable && IsFree);
    }

    internal void SetSortState(string text, bool isFiltered)
    {
        _panelCommonEdge.SetSwitchStateSortText(text);
        _panelCommonEdge.SetSortState(isFiltered);
    }

    internal void ShowFrame(bool show) => _frame.Active = show;
    internal void SetBackEnable(bool enable) => _panelCommonEdge.SetObjectEnable(ObjectType.Back, enable && IsFree);
    internal void SetCloseEnable(bool enable) => _panelCommonEdge.SetObjectEnable(ObjectType.Close, enable && IsFree);
    internal void HideMainMenu(bool hide) => _panelCommonEdge.SetObjectActive(ObjectType.CommonMenu, !hide && IsFree);
    internal void CloseMenu() => CommonMenu?.CloseMenu();

    void CreateCommonEdge()
    {
        // Depends on _mode, so Open must set the mode first. Only ordinary quests register their
        // edge with the static holder.
        if (_mode == Mode.Quest)
            PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetUnionPassiveButtonText("被動技能");
        _panelCommonEdge.SetObjectActive(ObjectType.Close, IsFree);
        HideMainMenu(false);
    }

    void OnTouchClose() => _panelHelperSelect.OnClickHelperSelectExit();
    void OnTouchBack() => _panelHelperSelect.OnTouchBack();
    void OnTouchParty() => _panelHelperSelect.OnTouchParty();
    void CallSwitchHonorInfo() => SetHonorInfoMode(GetNextHonorInfoMode(_friendInfoSwitchMode));

    void OnTouchSort()
    {
        // Ignored while a filter window is up or when the list is not the current step, since
        // confirming rebuilds that list.
        if (_panelFilter || _panelHelperSelect._state != PanelHelperSelect.eHelperSelectState.SelectHelper)
            return;
        _panelFilter = PanelSortFilter.Create(_nullWindows, confirmed =>
        {
            // The query is read before the window is dismissed and destroyed. Without confirmation
            // the list stays as it was.
            if (confirmed)
                _panelHelperSelect.CreateList(_panelFilter!.GetQuery());
            _panelFilter!.Dismiss(destroy: true);
            // Frees the guard at the top, so that the filter can be opened again.
            _panelFilter = null;
        }, null, HelperSource.Current.ListType);
        // Starts from the saved query, so earlier choices reappear.
        _panelFilter?.Open(PanelHelperSelect.SavedQuery, _isEnableEventAbility);
    }

    void CallOpenUnionPassive()
    {
        if (_unionPassiveWindow || UnionPassiveWindow.Create(_nullWindows) is not { } window)
            return;
        _unionPassiveWindow = window;
        // Finger taps stay off while the window is up; the closing callback must turn them on
        // again or the selection would stay blocked to them.
        _panelHelperSelect.SetFingerTapEnable(false);
        // Joins the party's characters with the helper's, counting a missing list as empty, so the
        // window covers those who would fight together.
        int[] fighters = [.. _panelHelperSelect.GetCurrentPartyBattleCharaIds() ?? [], .. _panelHelperSelect.GetHelperCharaIds() ?? []];
        window.BringIn(UnionPassiveWindow.Mode.Target, DataManager.unionPassive.Released.GetValidUnionPassiveCharas(fighters), () =>
        {
            _panelHelperSelect.SetFingerTapEnable(true);
            window.Object.Destroy();
        });
    }

    /// <summary>
    /// Reached through the message that the quest bar sends to its owner, so renaming it here alone
    /// would break the link.
    /// </summary>
    void CallAboutTotalWar()
    {
        // The server time in milliseconds makes the address differ from one opening to the next.
        var page = $"{daTotalWar.WebURLOnlyWhatIsTotalWar}?v={DataManager.getServerTimeMsec()}";
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", DataAccessor.getWebURL2(page), null, alwaysHideGoBackButton: false);
    }
}
