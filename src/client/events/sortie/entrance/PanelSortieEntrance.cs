/*
 * Fills the entrance screen once in Initialize and then keeps it true to the server's clock.
 * OnFrame does nothing before _initialized is set; after that it polls the back button and, every
 * half second, lets CheckOpen refresh the remaining time and the start button. The windows opened
 * from here are held in fields that IsSubWindowOpen reads, and while one is open neither the back
 * button nor the check that sends the player home acts. The start button's AP check and the VIP
 * button work on the same fields.
 */
using static Veylorn.UtilSortie;

namespace Veylorn;

/// <summary>The sortie's first screen: the week's theme, the player's record, and the way to the members.</summary>
public sealed partial class PanelSortieEntrance : Component
{
    public const string SortieFirstTutorialReadPrefsName = "SortieFirstTutRead";
    const float CheckSeconds = 0.5f, HomeIconScale = 0.85f;
    const int DialogDepth = 700;
    const string CharaClip = "In";

    static readonly Color Closed = new(0.5f, 0.5f, 0.5f);

    [Ui] SceneObject _nullBG, _sortieIcon, _nullSpWindow, _bestRank, _nextRecord;
    [Ui] Picture _texChara, _texNextRecordEval;
    [Ui] Picture[] _texEval;
    [Ui] Grid _gridBonusIcon;
    [Ui] HomeIconHandler[] _homeIconHandlers;
    [Ui] Label _labelRecord, _labelNextRecord, _labelTimeLimit, _labelPlayCount, _labelUseAP, _labelCharaTxt, _labelXwrMember, _labelXwrBonus;
    [Ui] Button _btnStart;
    [Ui] ClipPlayer _animChara, _animEval;

    Action? _onClickStart, _backToHome;
    PanelCommonDialog? _commonDialog;
    PanelMultipleTutorialDialog? _panelTutDialog;
    PanelWebDialog? _panelWebWindow;
    PanelSortie? _panelSortie;
    SortieInfo? _sortieInfo;
    bool _isOpen, _initialized;
    float _timer;
    /// <summary>
    /// Server time at Initialize. The VIP flags are judged by this moment, while CheckOpen asks for
    /// the time anew.
    /// </summary>
    int _entryTime;

    public bool IsShowTutorialDialog => _panelTutDialog;

    /// <summary>
    /// Windows are attached to this panel's parent, so the panel must have one.
    /// </summary>
    SceneObject DialogAnchor => Object.Parent!;

    /// <summary>
    /// The recovery panel and the coin shop are kept for later use, so their existence doesn't mean
    /// that they are open; they have to be asked.
    /// </summary>
    bool IsSubWindowOpen => _commonDialog || IsShowTutorialDialog || IsShowRoyalPlanVipDialog || _panelWebWindow
        || _panelRecoverSelect && _panelRecoverSelect.IsDispWindow || _panelCoinShop && _panelCoinShop.IsWindowOpen() || _panelSortie is { IsDispWindow: true };

    public void SetBackHomeCallback(Action? callback) => _backToHome = callback;

    public void Initialize(
        Action startBtnHandler, SortieInfo? sortieInfo, int remainingPlayCount, int maxDamage, SortieEvaluation eval, int nextBorder, int xwrMember, float xwrBonusRate)
    {
        (_onClickStart, _sortieInfo, _entryTime, _panelSortie) = (startBtnHandler, sortieInfo, DataManager.getServerTime(), PanelSortie.Find());
        // Puts the navigator into the clip's first pose, to wait there until LoadBGTexture plays
        // the clip.
        _animChara.Sample(CharaClip, 0);
        _texChara.ShowNavigator();
        StartRoutine(LoadBGTexture());
        ShowRecord(maxDamage, eval, nextBorder);

        var theme = sortieInfo?.currentTheme;
        ShowBonuses(_homeIconHandlers, theme?.sp_list, HomeIconScale);
        // A missing theme or list compares as false, so the window is hidden then, just as for an
        // empty list.
        _nullSpWindow.Active = theme?.sp_list?.Length > 0;
        _gridBonusIcon.Reposition();
        // The text carries its line breaks as a backslash followed by an n, which are turned into
        // real ones here.
        _labelCharaTxt.Text = theme?.serif.Replace("\\n", "\n") ?? "";
        (_labelPlayCount.Text, _labelUseAP.Text) = ($"剩餘次數：{Math.Max(remainingPlayCount, 0)}", $"消耗AP：{sortieInfo?.stamina ?? 0}");
        (_labelXwrMember.Text, _labelXwrBonus.Text) = ($"{xwrMember}人", $"{xwrBonusRate * 100:F2}%");

        // The tutorial opens by itself until its closing callback has stored 1. The help button
        // opens it regardless.
        if (LocalSettings.GetInt(SortieFirstTutorialReadPrefsName) < 1)
            CreateTutorialDialog();
        SetRoyalPlanVip();
        CheckOpen(initialize: true);
        _initialized = true;
    }

    protected override void OnFrame()
    {
        if (!_initialized)
            return;
        // The button is polled last, so a press isn't asked for while a transition runs or a
        // window is open.
        if (SequenceManager.IsTransitionStateNone() && !IsSubWindowOpen && SequenceManager.PollBackButton(this))
        {
            Sfx.Play("SE_FIX");
            _backToHome?.Invoke();
        }
        // The timer starts at 0, so the first frame after Initialize already makes the check.
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _timer = CheckSeconds;
        CheckOpen(initialize: false);
        // Asking only while no window is open keeps this assignment from replacing a dialog that
        // still shows. A dialog returned here then holds back the next check.
        if (!IsSubWindowOpen && SequenceManager.IsTransitionStateNone())
            _commonDialog = SendHomeIfOver(_sortieInfo, DialogAnchor, _backToHome);
    }

    IEnumerator LoadBGTexture()
    {
        // The order matters: the transition ends once the background is in place, and only then
        // does the navigator come in.
        yield return PlaceBackground(_nullBG, static _ => { });
        SequenceManager.FinishTransition();
        _animChara.Play(CharaClip);
    }

    void ShowRecord(int maxDamage, SortieEvaluation eval, int nextBorder)
    {
        // Below E_N there is no grade, and the sortie's icon takes the place of the evaluation. A
        // graded player sees either the mark of the best rank or the next border, not both.
        var isGraded = eval >= SortieEvaluation.E_N;
        (_labelRecord.Text, _labelNextRecord.Text) = ($"[i]{maxDamage:#,0}[/i]", $"[i]{nextBorder:#,0}[/i]");
        (_sortieIcon.Active, _animEval.Object.Active) = (!isGraded, isGraded);
        (_bestRank.Active, _nextRecord.Active) = (IsBestEvaluation(eval), isGraded && !IsBestEvaluation(eval));
        if (isGraded)
            Array.ForEach(_texEval, picture => picture.ShowEvaluation(eval));
        // The next grade is the enum value one higher, so SortieEvaluation must run upwards
        // without gaps. The best evaluation can't get here, because _nextRecord is inactive for
        // it.
        if (_nextRecord.Active)
            _texNextRecordEval.ShowEvaluation(eval + 1);
        // A_M itself doesn't play the animation; the grades after it do.
        if (eval > SortieEvaluation.A_M)
            _animEval.Play();
    }

    void CheckOpen(bool initialize)
    {
        var open = DataManager.sortie.GetOpeningSortieInfo(DataManager.getServerTime());
        _labelTimeLimit.Text = open is null ? "活動已結束" : "離活動結束還剩" + DataManager.getDiffTime(open.end_time);
        // The time label above is renewed on each call, the button and the colour only when the
        // state changes. _isOpen starts as false, so without initialize a sortie that is already
        // over would look unchanged, and the button would never be set.
        if (!initialize && _isOpen == open is not null)
            return;
        _btnStart.IsEnabled = _isOpen = open is not null;
        _labelPlayCount.Color = _isOpen ? Color.White : Closed;
    }

    void CreateTutorialDialog()
    {
        if (_panelTutDialog)
            return;
        var dialog = PanelMultipleTutorialDialog.Create(DialogAnchor, isLarge: false);
        _panelTutDialog = dialog;
        if (!dialog)
            return;
        PanelDepth.SetDepthToAllChildren(dialog.Object, DialogDepth);
        dialog.Initialize("絆之大出擊的玩法", TutorialImageNames.Select(static name => new AssetBundleInfo(SortieBundleFilePath, name)));
        dialog.BringIn(_ =>
        {
            // The flag is stored when the dialog reports back, not when it opens, so a player who
            // leaves before that sees the tutorial again.
            LocalSettings.Set(SortieFirstTutorialReadPrefsName, 1);
            dialog.Dismiss(true);
            _panelTutDialog = null;
        });
    }

    void OnClickHelp()
    {
        Sfx.Play("SE_TOUCH");
        CreateTutorialDialog();
    }

    void OnClickReward() => OpenPage("【絆之大出擊 評價報酬】", WebURLReward);
    void OnClickRanking() => OpenPage("【絆之大出擊 排名】", WebURLRanking);

    void OpenPage(string title, string page)
    {
        Sfx.Play("SE_TOUCH");
        if (!_panelWebWindow)
            _panelWebWindow = MapCommonUtil.CreateWeb(Object, title, DataAccessor.getWebURL(page), null, alwaysHideGoBackButton: false);
    }
}
