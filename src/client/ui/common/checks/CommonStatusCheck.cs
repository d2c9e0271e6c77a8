namespace Veylorn;

/// <summary>
/// Stands beside a screen and tells whether the player can afford what he wants to do. If not, it offers a remedy;
/// once that has worked, the screen hears "OnTouchQuest" with the same quest again.
/// </summary>
public sealed partial class CommonStatusCheck : Component
{
    public enum CoinShopMode { MODE_STAMINA, MODE_SOUL, MODE_BRAVE, MODE_CARD_EXPAND, MAX }

    public delegate void CommonStatusCheckExecDelegate();

    /// <summary>Where all dialogs are made.</summary>
    [Ui] SceneObject _nullCommonDialog;

    PanelCommonDialog? _commonDialog;
    PanelCoinShop? _panelCoinShop;
    PanelCardNumOver? _panelCardNumOver;
    PanelStorageExpansionSelect? _panelStorageExpansion;
    PanelRecoverSelect? _panelRecoverSelect;
    PanelFeverEffect? _feverEffect;
    BossQuestShortageDialog? _bossQuestShortageDialog;

    QuestDigest? _checkQuestDigest;
    PanelRecoverSelect.ItemUseType _listType;
    Action? _recoverSoulCallback, _expendCardMaxSuccessedCallback;

    /// <summary>The challenge keys are there again.</summary>
    public event CommonStatusCheckExecDelegate? OnCommonStatusCheckExec;

    public SceneObject NullCommonDialog { get => _nullCommonDialog; set => _nullCommonDialog = value; }

    static PlayerInfo Player => DataManager.user.player ?? NoPlayer;
    static readonly PlayerInfo NoPlayer = new();

    static bool CanPurchase => DataManager.gameinfo.settings is { purchase: true };
    static bool Has(ItemCode item) => Player.GetItemNum((int)item) > 0;

    /// <summary>It still shows something; the back key and taps are not the screen's.</summary>
    public bool IsDispWindow() =>
        _feverEffect || _commonDialog || _panelCardNumOver || _panelStorageExpansion || _bossQuestShortageDialog
        || _panelRecoverSelect && _panelRecoverSelect.IsDispWindow;

    public void Exec() => OnCommonStatusCheckExec?.Invoke();

    public void ErrorStoneShortage() =>
        ShowNotice("精靈石不足。" + (CanPurchase ? "\n精靈石可由商店中購買。" : ""), () => DismissCommonDialog("SE_TOUCH"), closeAnywhere: false);

    void CreateCommonDialog()
    {
        if (_commonDialog)
            return;
        _commonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog);
        _commonDialog?.Object.Name = "Panel_Common";
    }

    void DismissCommonDialog(string seName = "")
    {
        if (seName.Length > 0)
            Sfx.Play(seName);
        _commonDialog?.Dismiss(true);
        _commonDialog = null;
    }

    /// <summary>A message with OK and nothing else.</summary>
    void ShowNotice(string message, Action closed, bool closeAnywhere, string title = "")
    {
        CreateCommonDialog();
        _commonDialog?.SetCommonDialog(_ =>
        {
            if (!this.IsDestroyedWithAssert())
                closed();
        }, title.Length > 0 ? PanelCommonDialog.TitleType.CommonBase : PanelCommonDialog.TitleType.None, title, message, okButton: true, cancelButton: false, closeAnywhere);
        _commonDialog?.SetOKButtonTxt("OK");
    }

    /// <summary>Something is missing, and where purchases are allowed the shop has it.</summary>
    void ShowShortage(string message, string offer, string ok, string cancel, CoinShopMode shop)
    {
        CreateCommonDialog();
        var offers = CanPurchase;
        _commonDialog?.SetCommonDialog(yes =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            if (yes && offers)
                CoinShop(shop);
            else
                DismissCommonDialog("SE_CANCEL");
        }, PanelCommonDialog.TitleType.None, "", message + (offers ? offer : ""), okButton: true, cancelButton: offers);
        _commonDialog?.SetOKButtonTxt(offers ? ok : "OK");
        if (offers)
            _commonDialog?.SetCancelButtonTxt(cancel);
    }

    void ShowError(string message, Action? closed = null)
    {
        if (closed is null)
            ForgetBoost();
        SequenceManager.SetErrorWindow(_ =>
        {
            if (closed is not null && !this.IsDestroyedWithAssert())
                closed();
        }, message, "OK");
    }

    /// <summary>The quest won't go on by itself, so a boost chosen for it is over.</summary>
    static void ForgetBoost() => ApBoostDialog.ApBoostQuest = null;

    void OfferRecovery(PanelRecoverSelect.ItemUseType kind, int useVal, Action<bool>? finished = null)
    {
        CreateRecoverSelect(kind);
        _panelRecoverSelect?.BringIn(kind, useVal, finished);
    }

    void CreateRecoverSelect(PanelRecoverSelect.ItemUseType kind)
    {
        if (_panelRecoverSelect && _listType != kind)
        {
            _panelRecoverSelect.Object.Active = false;
            _panelRecoverSelect.Object.Destroy();
            _panelRecoverSelect = null;
        }
        if (_panelRecoverSelect)
            return;
        _listType = kind;
        _panelRecoverSelect = PanelRecoverSelect.Create(_nullCommonDialog);
        _panelRecoverSelect?.Initialize(Object);
    }

    /// <summary>The screen goes through the quest's selection again.</summary>
    void SelectQuestAgain()
    {
        if (_checkQuestDigest is not null)
            Object.Send("OnTouchQuest", _checkQuestDigest);
    }

    void CoinShop(CoinShopMode mode)
    {
        DismissCommonDialog();
        if (!_panelCoinShop)
            _panelCoinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", _nullCommonDialog);
        _panelCoinShop?.setCloseCallback(Object, mode == CoinShopMode.MODE_CARD_EXPAND ? nameof(ExpandCardMaxNum) : nameof(OnCoinShopClose));
        _panelCoinShop?.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    // The player selects the quest again by himself.
    void OnCoinShopClose() { }

}
