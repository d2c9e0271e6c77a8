/*
 * Shows a character's card, its price in bookmarks and what would remain, and sends the owner one
 * yes or no. Initialize fills the labels and starts the wait for the picture, and the end of the
 * opening tween turns the buttons on. Either answer leads to Dissmiss, which plays the same tween
 * backwards, after which OnFinishedTween destroys the object. The direction of _panelTweener tells
 * opening from closing.
 */
namespace Veylorn;

/// <summary>Asks before a character is bought with destiny bookmarks. It closes by itself.</summary>
public sealed class PanelDestinyShopExchangeCheckDialog : Component, IWindow
{
    [Ui] Tween _panelTweener;
    [Ui] Picture _itemTexture;
    [Ui] Label _itemName, _usedAmount, _remainingAmount;
    [Ui] Button _buttonOK, _buttonCancel;

    string _itemTextureName = "";
    /// <summary>
    /// _isPlayingTween starts out true because the dialog counts as opening until OnFinishedTween
    /// first runs.
    /// </summary>
    bool _decided, _isPlayingTween = true;
    SceneObject? _owner;
    CardResourceManager? _cardResourceManager;
    ArcanaItemAccessor? _itemAccessor;
    Routine? _loading;

    public DestinyShopItemInfo? ItemInfo { get; set; }

    public bool IsDispWindow => _panelTweener;
    public bool IsPlayingTween => _isPlayingTween;

    /// <param name="owner">Hears "OnOKCheckDialog" or "OnCancelCheckDialog", with the dialog.</param>
    public void Initialize(SceneObject? owner, CardResourceManager cardResourceManager, ArcanaItemAccessor? itemAccessor, DestinyShopItemInfo itemInfo)
    {
        (_owner, _cardResourceManager, _itemAccessor, ItemInfo) = (owner, cardResourceManager, itemAccessor, itemInfo);
        var unit = DataManager.item.GetUnit((int)ItemCode.DESTINY_BOOKMARK);
        if (DataManager.chara.get(itemInfo.id) is { } chara)
        {
            ShowPicture(CharaPicture.Card(chara.cid));
            var stock = ExchangeItemInfo.GetUserStockNumText(_itemAccessor, TreasureKind.card, itemInfo.id);
            _itemName.Text = $"消費命運的書籤{itemInfo.price}{unit}獲得\n[FF0000]{chara.title}\n{chara.name}[-]嗎？" + (stock.Length > 0 ? "\n" + stock : "");
        }
        else
            DebugUtils.LogError("キャラデータが存在しません！");
        if (itemInfo.price >= 0)
            _usedAmount.Text = Text(itemInfo.price);
        // Without player data the holding counts as 0. With 1500 held and a price of 300 this
        // shows 1,200 and the unit.
        _remainingAmount.Text = Text((DataManager.user.player?.GetItemNum((int)ItemCode.DESTINY_BOOKMARK) ?? 0) - itemInfo.price);

        string Text(long number) => $"{number:#,0}{unit}";
    }

    void ShowPicture(string name)
    {
        _itemTextureName = name;
        // The picture is already in place, so neither a load nor a wait is needed.
        if (_itemTexture.Texture?.Name == name)
        {
            _itemTexture.Enabled = true;
            return;
        }
        if (!_cardResourceManager!.IsExist(name))
            _cardResourceManager.LoadCardTexture(name);
        // An earlier wait is stopped first, so that only the newest one sets the picture.
        StopRoutine(_loading);
        _loading = StartRoutine(LoadPicture());
    }

    IEnumerator LoadPicture()
    {
        Texture? picture;
        // Asks again each frame until the manager has the texture; there is no time limit.
        while ((picture = _cardResourceManager!.GetTexture(_itemTextureName)) is null)
            yield return null;
        yield return null;
        _itemTexture.Texture = picture;
        _itemTexture.Enabled = true;
    }

    public void SetEnableButtonAll(bool enable) => _buttonOK.IsEnabled = _buttonCancel.IsEnabled = enable;

    public void OnTouchOK() => Answer("SE_FIX", "OnOKCheckDialog");
    public void OnTouchCancel() => Answer("SE_CANCEL", "OnCancelCheckDialog");

    void Answer(string sound, string message)
    {
        if (_decided)
            return;
        _decided = true;
        Sfx.Play(sound);
        // The owner hears the answer before the closing starts and need not dismiss the dialog.
        _owner?.Send(message, this);
        Dissmiss();
    }

    public void Dissmiss()
    {
        SetEnableButtonAll(false);
        _isPlayingTween = true;
        _panelTweener.PlayReverse();
    }

    /// <summary>
    /// Runs at the end of both directions: forwards the dialog is now open, backwards it is done
    /// and goes away.
    /// </summary>
    void OnFinishedTween()
    {
        _isPlayingTween = false;
        if (_panelTweener.Direction == TweenDirection.Forward)
        {
            SetEnableButtonAll(true);
            return;
        }
        Object.Active = false;
        Object.Destroy();
    }

    bool IWindow.IsOpen() => _panelTweener.Direction == TweenDirection.Forward;

    protected override void OnFrame()
    {
        // The direction test stops the back key from being polled once the dialog is closing.
        if (_panelTweener.Direction == TweenDirection.Forward && SequenceManager.PollBackButton(this))
            OnTouchCancel();
    }
}
