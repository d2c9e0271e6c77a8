/*
 * Runs the giving of a present as a state machine: wait for a pick from the item window, ask how
 * many, confirm, then send it and play the resident's reaction. Each dialog's answer chooses the
 * next state, and _itemId and _selectNum carry the choice between them. Init registers the states,
 * so it must come before anything else. The panel reports its end through _callback, with true
 * after a gift and false from the back button.
 */
namespace Veylorn;

/// <summary>Giving a present: which one, how many, and how the resident takes it.</summary>
public sealed class HeadquartersItemPanel : Component
{
    public enum State { Init, Wait, NumSelectDialog, ConfirmDialog, GiveItem }

    const int MostAtOnce = 10;

    [Ui] SceneObject _charaTopLeft, _charaBtmRigth, _goBalloonL, _goBalloonR, _goFavoriteL, _goBoomL, _goBoomInfo, _goTouchBlock, _nullBelovedPlacard;
    [Ui] Label _charaTitle, _charNames, _belovedCount, _labelBoomInfo;
    [Ui] Picture _charIcon;
    [Ui] CommonItemIcon _itemFavoriteL, _itemBoomL, _itemFavoriteR, _itemBoomIcon;
    [Ui] HeadquartersItemWindow _itemWindow;
    [Ui] Button _backButton;

    readonly Qor.StateMachine<State> _stateMachine = new(State.Init);
    Action<bool> _callback;
    Action _errCallback;
    PanelWebDialog? _webDialog;
    int _cid, _itemId, _favoriteItemId, _selectNum;
    /// <summary>
    /// True for the first question after a pick, false when a refused confirmation leads back to
    /// the number.
    /// </summary>
    bool _enableNumSelectDialogTween;

    /// <summary>The corners between which the resident is seen.</summary>
    public SceneObject CharaTopLeft => _charaTopLeft;
    public SceneObject CharaBtmRight => _charaBtmRigth;

    static HeadquartersManager Manager => HeadquartersManager.Instance!;
    static BelovedItem Presents => DataManager.headquarters.belovedItem;
    int Level => DataManager.charaFavorLv.GetCharaFavorLv(_cid);

    /// <param name="callback">Hears whether something was given, and destroys the panel.</param>
    public void Init(int cid, Action<bool> callback, Action errCallback)
    {
        (_cid, _callback, _errCallback, _favoriteItemId) = (cid, callback, errCallback, DataManager.headquarters.home.GetFavoriteItem(cid));
        var chara = DataManager.chara.get(cid);
        (_charaTitle.Text, _charNames.Text, _belovedCount.Text) = (chara?.title ?? "", chara?.name ?? "", $"{Level}");
        _charIcon.ShowCharaIcon(cid);
        _itemWindow.Init(_favoriteItemId, Pick);
        SetFavoliteItem();
        _goBoomInfo.Active = _itemBoomIcon.ShowPresent(Presents.GetBoomItem());
        // ShowPresent has returned true only for a real present, so the list is not indexed when
        // there is no boom item.
        if (_goBoomInfo.Active)
            _labelBoomInfo.Text = "BOOM期間\n" + Presents.itemBoomList[0].GetPeriod();

        // The resident takes taps on entering Wait and loses them on leaving it, so no dialog has
        // to switch them itself.
        _stateMachine.Register(State.Wait, () => EnableCharaTap(true), UpdateWait, () => EnableCharaTap(false));
        _stateMachine.Register(State.NumSelectDialog, AskHowMany);
        _stateMachine.Register(State.ConfirmDialog, Confirm);
        _stateMachine.RegisterCoroutine(State.GiveItem, GiveItemRoutine);
        _stateMachine.Next(State.Wait);
    }

    protected override void OnFrame() => _stateMachine.Update();

    void UpdateWait()
    {
        if (!_webDialog && SequenceManager.PollBackButton(this))
            _backButton.Click();
    }

    /// <summary>The item of the boom takes the left balloon, if there is one.</summary>
    void SetFavoliteItem()
    {
        var isBoom = _goBoomL.Active = _itemBoomL.ShowPresent(Presents.GetBoomItem());
        // With both a boom and a wish, the wish moves to the right balloon. A wish alone takes the
        // left one, and with neither both balloons stay hidden.
        var hasWish = (isBoom ? _itemFavoriteR : _itemFavoriteL).ShowPresent(_favoriteItemId);
        (_goFavoriteL.Active, _goBalloonL.Active, _goBalloonR.Active) = (hasWish && !isBoom, hasWish || isBoom, hasWish && isBoom);
    }

    void EnableCharaTap(bool enable) => Manager.Charas.GetChara(_cid)?.SetEnablePointerClick(enable);

    void Pick(int itemId)
    {
        // A pick during a dialog or a gift would change _itemId under the running state, so it
        // counts only in Wait.
        if (_stateMachine.Current != State.Wait)
            return;
        Sfx.Play("SE_TOUCH");
        (_itemId, _selectNum, _enableNumSelectDialogTween) = (itemId, 1, true);
        _stateMachine.Next(State.NumSelectDialog);
    }

    void AskHowMany()
    {
        var dialog = HeadquartersManager.Create<HeadquartersPanelNumSelectDialog>("Panel_ItemQuantityDialog", Manager.NullCommonDialog2D);
        // Holding 3 gives a range of 1 to 3, holding 25 a range of 1 to 10.
        dialog.CreateDialog(_itemId, _selectNum, 1, Math.Min(HeadquartersItem.HeldOf(_itemId), MostAtOnce), _enableNumSelectDialogTween, (ok, count) =>
        {
            dialog.Dismiss();
            // Kept so that a refused confirmation reopens the question at the same number; the
            // next Pick sets it back to 1.
            _selectNum = (int)count;
            _stateMachine.Next(ok ? State.ConfirmDialog : State.Wait);
        });
    }

    void Confirm()
    {
        var dialog = HeadquartersManager.Create<HeadquartersItemConfirmDialog>("Panel_ItemDialog", Manager.NullCommonDialog2D);
        dialog.Init(_itemId, _selectNum, yes =>
        {
            dialog.Dismiss(destroy: true);
            _enableNumSelectDialogTween = false;
            _stateMachine.Next(yes ? State.GiveItem : State.NumSelectDialog);
        });
    }

    IEnumerator GiveItemRoutine()
    {
        _goTouchBlock.Active = true;
        // Read before the request, because Level looks up the current value each time. A rise from
        // 3 to 5 then gives a placard of 2.
        var oldLv = Level;
        yield return Manager.Demand(done => DataManager.accessor.SetHeadquartersItemBelovedState(done, _cid, _itemId, _selectNum), _errCallback);
        _goBalloonL.Active = _goBalloonR.Active = false;
        CreateBelovedPlacardL(Level - oldLv);
        _itemWindow.UpdateItemNum(_itemId);
        // The wish, the boom item and rarities 3 and 4 are welcome; this only chooses the
        // animation.
        var isWelcome = _itemId == _favoriteItemId || _itemId == Presents.GetBoomItem() || Presents.GetRarity(_itemId) is 3 or 4;
        if (Manager.Charas.GetChara(_cid) is { } chara)
            yield return HeadquartersManager.Until(done => chara.PlayItemPresentAnim(isWelcome, done));
        _belovedCount.Text = $"{Level}";
        yield return Manager.PanelLvUpBeloved(_cid, oldLv, Level);
        // Comes last because the callback destroys the panel, and the touch block stays on until
        // then.
        _callback(true);
    }

    void CreateBelovedPlacardL(int num)
    {
        if (num > 0)
            HeadquartersManager.Create<HeadquartersBelovedPlacard>("Label_HeartPoint_L", _nullBelovedPlacard).Init(num);
    }

    void OnBackButton()
    {
        // Disabled first, so that a second push does not answer again.
        _backButton.IsEnabled = false;
        _callback(false);
    }

    void OnItemInfoButton()
    {
        // Taps on the resident stay off behind the help page; the callback handed to OpenHelp
        // turns them on again.
        EnableCharaTap(false);
        _webDialog = this.OpenHelp("help/about_present_item.html", "道具情報", () => EnableCharaTap(true));
    }
}
