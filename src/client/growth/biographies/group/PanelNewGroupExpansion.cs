/*
 * Runs the writing of a biography from picking levels to the level-up effect. SetData loads the
 * character into one row per colour, and BringIn then lets touches through. The rows report
 * changes to CheckButton, which enables the button. OnTouchBuildup passes the rows' choices to the
 * confirmation dialog, whose result starts ShowLevelUp or shows an error. The detail window can
 * switch the version through CallChangeChara.
 */
namespace Veylorn;

/// <summary>Where a biography is written: the player picks a level for each colour, and pays for them all at once.</summary>
public sealed class PanelNewGroupExpansion : Component
{
    [Ui] GroupExpansionNewBuildupItem[] _buildupItems;
    [Ui] SceneObject _touchBlock, _nullWindows;
    [Ui] Label _mainCharaTitle, _charaFullName;
    [Ui] CachedPicture _charaIcon;
    [Ui] Button _buildupButton;

    GroupExpansionAbilityDetailWindow? _abilityDetailWindow;
    GroupExpansionBuildupConfirmDialog? _buildupConfirmDialog;
    PanelCommonDialog? _commonDialog;
    PanelWebDialog? _webDialog;
    PanelLvUpGroupExpansion? _lvUpEffect;
    SceneObject? _lvUpParent;
    List<daGroupExpansion.OwnCharaPair> _ownCharaPairList = [];
    Action<DP_RESULT, Action>? _buildupCallback;
    int _charaId, _srcCharaId;
    int[] _currentGroupExpansionLvs = [], _groupExpansionLvsMax = [];

    /// <summary>
    /// Needs enough ink in all rows and a rise in at least one; without the second test, untouched
    /// rows alone would pass.
    /// </summary>
    bool IsBuildupPossible => _buildupItems.All(row => row.IsUsageEnough()) && _buildupItems.Any(row => row.IsLvUpSelected());

    public static PanelNewGroupExpansion? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelNewGroupExpansion>("2D/Prefab/Biographies/Panel_NewGroupExpansion", parent) : null;

    /// <summary>
    /// Needed before a level-up, because ShowLevelUp places its effect under this parent.
    /// </summary>
    public void Initialize(SceneObject lvUpParent) => _lvUpParent = lvUpParent;

    /// <param name="buildupCallback">Gets the result and an action that takes the presentation away.</param>
    public void SetData(int charaId, Action<DP_RESULT, Action> buildupCallback, List<daGroupExpansion.OwnCharaPair> versions)
    {
        (Object.Active, _buildupCallback, _ownCharaPairList) = (true, buildupCallback, versions);
        UpdateData(charaId);
        // Touches stay blocked until BringIn.
        _touchBlock.Active = true;
    }

    public void BringIn() => (_touchBlock.Active, Object.Active) = (false, true);
    public void Dismiss() => (_touchBlock.Active, Object.Active) = (true, false);
    public int CharaId() => _charaId;
    /// <summary>
    /// The fields aren't cleared when a window goes, so this relies on destroyed objects testing as
    /// false.
    /// </summary>
    public bool IsDisplayWindow() => _webDialog || _abilityDetailWindow || _buildupConfirmDialog || _commonDialog || _lvUpEffect;

    void UpdateData(int charaId)
    {
        (_charaId, _srcCharaId) = (charaId, DataManager.chara.getSrcOrOwnCharaId(charaId));
        // Copied, because ShowLevelUp needs the levels from before the server's answer next to the
        // new ones.
        _currentGroupExpansionLvs = [.. DataManager.user.player!.GetGroupExpansionLvs(_srcCharaId)];
        _groupExpansionLvsMax = DataManager.groupExpansion.GetGroupExpansionMaxLvs(_srcCharaId) ?? new int[Inks.Colours];
        var (chara, group) = (DataManager.chara.get(charaId)!, DataManager.groupExpansion.GetCharaGroupExpansion(charaId));
        _mainCharaTitle.Text = (DataManager.chara.get(_srcCharaId) ?? chara).name + "列傳";
        _charaFullName.Text = chara.IsMainHero() ? chara.name : chara.title + "\n" + chara.name;
        _charaIcon.ShowIcon(this.Cache(), charaId);
        foreach (var (colour, row) in _buildupItems.Index())
            row.SetParameters(group, colour, _currentGroupExpansionLvs[colour], CheckButton);
        // SetParameters doesn't call back, so the button has to be updated once after the rows are
        // loaded.
        CheckButton();
    }

    void CheckButton() => _buildupButton.IsEnabled = IsBuildupPossible;

    void CallChangeChara(int charaId)
    {
        // The detail window also reports a version that hasn't changed. Reloading then would reset
        // the levels the player has picked.
        if (charaId != _charaId)
            UpdateData(charaId);
    }

    void OnTouchBuildup()
    {
        if (!IsBuildupPossible || IsDisplayWindow())
            return;
        Sfx.Play("SE_FIX");
        _buildupConfirmDialog = GroupExpansionBuildupConfirmDialog.Create(_nullWindows);
        // Rows without a rise go along too, because the dialog sends the levels of all colours by
        // position.
        _buildupConfirmDialog?.SetParameters(DataManager.chara.get(_charaId)!, Array.ConvertAll(_buildupItems, row => row.CreatePassParam()), result =>
        {
            if (result == DP_RESULT.OK)
                StartRoutine(ShowLevelUp());
            else
                _commonDialog = PanelCommonDialog.Ask(_nullWindows, "列傳記述失敗");
        });
    }

    IEnumerator ShowLevelUp()
    {
        var effect = _lvUpEffect = Resources.Instantiate<PanelLvUpGroupExpansion>("2D/Prefab/Biographies/Panel_LvUpGroupExpansion", _lvUpParent)!;
        // The rows still hold the old levels here; they are reloaded by SetData or by a change of
        // version.
        effect.SetGroupExpansionLvUp(_charaId, _currentGroupExpansionLvs, DataManager.user.player!.GetGroupExpansionLvs(_srcCharaId), _groupExpansionLvsMax);
        yield return Wait.For(effect.IsDone);
        // The effect isn't destroyed here: the receiver gets the action and decides when it goes.
        _buildupCallback?.Invoke(DP_RESULT.OK, effect.Object.Destroy);
    }

    void OnTouchAbilityDetail()
    {
        if (IsDisplayWindow())
            return;
        Sfx.Play("SE_TOUCH");
        _abilityDetailWindow = GroupExpansionAbilityDetailWindow.Create(_nullWindows);
        _abilityDetailWindow?.BringIn(_charaId, _ownCharaPairList, _currentGroupExpansionLvs, CallChangeChara);
    }

    void OnTouchHelp()
    {
        if (!_webDialog)
            _webDialog = SeqBiographies.CreateHelpWebDialog(this);
    }
}
