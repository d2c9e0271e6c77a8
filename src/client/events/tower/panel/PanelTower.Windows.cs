using static Veylorn.daTower;
using static Veylorn.TowerViews;

namespace Veylorn;

// The windows that open over the tower.
public sealed partial class PanelTower
{
    const string StrategyPage = "help/tower_strategy";

    [Ui] CommonStatusCheck _statusCheck;

    PanelCommonDialog? _commonDialog;
    PanelMultipleTutorialDialog? _multipleTutorialDialog;
    PanelWebDialog? _webDialog;
    PanelCoinShop? _stoneShopDialog;
    TowerRewardWindow? _rewardWindow;
    TowerLogWindow? _logWindow;
    VeySkillParameterWindow? _veySkillWindow;

    public bool IsOpenSomeDialog() => _rewardWindow || _logWindow || _webDialog || _multipleTutorialDialog || _veySkillWindow || _commonDialog || _skipWindow
        || _skipRewardDialog || _stoneShopDialog?.IsWindowOpen() == true || _panelRecoverSelect?.IsWindowOpen == true || _statusCheck.IsDispWindow();

    /// <summary>Warns the player, too.</summary>
    public bool IsOverCardNum() => !_statusCheck.CheckCardNum();

    public void CheckPresentBoxRecommend(PresentCommonUtil.CheckBoxSizeType type, Action<bool> callback) =>
        _commonDialog = PresentCommonUtil.ShowBoxOverflowWarning(goesOn =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            _commonDialog = null;
            callback(goesOn);
        }, type, _nullCommonDialog, overWebWindow: false);

    void TapParty()
    {
        Sfx.Play("SE_TOUCH");
        SequenceManager.ChangeSequence("TowerParty");
    }

    void TapRewardCheck() => Open(_rewardWindow ? _rewardWindow : _rewardWindow = Create<TowerRewardWindow>("Panel_TowerRewardWindow", _nullCommonDialog));
    void TapLog() => Open(_logWindow ? _logWindow : _logWindow = Create<TowerLogWindow>("Panel_TowerLogWindow", _nullCommonDialog));

    void Open(TowerWebWindow window)
    {
        Sfx.Play("SE_TOUCH");
        window.Initialize(_towerMaster.tower_id, _towerType);
        window.BringIn();
    }

    void TapHowToPlay()
    {
        Sfx.Play("SE_TOUCH");
        CreateTutorialDialog();
    }

    void CreateTutorialDialog()
    {
        if (_multipleTutorialDialog)
            return;
        var pages = PanelMultipleTutorialDialog.Create(_nullCommonDialog, isLarge: false);
        _multipleTutorialDialog = pages;
        if (!pages)
            return;
        pages.Initialize(TowerName + "的玩法", TutorialImageNames.Select(name => new AssetBundleInfo(TutorialImageFilePath, name)));
        pages.BringIn(_ =>
        {
            pages.Dismiss(true);
            _multipleTutorialDialog = null;
        });
    }

    void TapVeySkill()
    {
        Sfx.Play("SE_TOUCH");
        if (!_veySkillWindow)
            _veySkillWindow = Create<VeySkillParameterWindow>("VeyskillParameterWindow", _nullCommonDialog);
        _veySkillWindow.UpdateParameters();
        _veySkillWindow.BringIn();
    }

    void OnTapStrategy() => CreateWebWindow("攻略情報", StrategyPage);
    void OnTapHelp() => CreateWebWindow($"【{TowerName} 幫助】", _towerType == TowerType.Hard ? WebURLOnlyHowToUseTowerEx : WebURLOnlyHowToUseTower);
    void CreateWebWindow(string title, string page) => _webDialog = this.OpenHelp(page, title, DataManager.session.setNewsShown);

    void OnTapStone()
    {
        Sfx.Play("SE_TOUCH");
        CreateStoneStore();
    }

    void CreateStoneStore()
    {
        if (!_stoneShopDialog)
            _stoneShopDialog = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", _nullCommonDialog);
        _stoneShopDialog?.setCloseCallback(Object, nameof(OnShopClose));
        _stoneShopDialog?.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    void OnShopClose(bool update)
    {
        if (update)
            _bottomMenu.UpdateDisp();
    }

    void Tell(string message, Action? read = null, string title = "") => CreateCommonDialog(title, message, "OK", null, read);
    void Ask(string message, Action agreed, string ok = "OK", string cancel = "取消") => CreateCommonDialog("", message, ok, cancel, agreed);

    /// <param name="agreed">Called after OK, once the dialog has left the screen.</param>
    void CreateCommonDialog(string title, string message, string ok, string? cancel, Action? agreed)
    {
        var dialog = _commonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog)!;
        dialog.SetCommonDialog(Answered, Closed, title == "" ? PanelCommonDialog.TitleType.None : PanelCommonDialog.TitleType.CommonBase, title, message,
            okButton: true, cancelButton: cancel is not null);
        dialog.SetOKButtonTxt(ok);
        dialog.SetCancelButtonTxt(cancel ?? "");

        void Answered(bool yes)
        {
            Sfx.Play(yes ? "SE_TOUCH" : "SE_CANCEL");
            dialog.Dismiss(true);
        }

        void Closed(bool yes)
        {
            _commonDialog = null;
            if (yes)
                agreed?.Invoke();
        }
    }
}
