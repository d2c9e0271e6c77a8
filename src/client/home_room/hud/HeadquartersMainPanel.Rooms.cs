/*
 * Covers what the player does with custom rooms: listing, opening, renaming and peopling them, and
 * hiding the screen while moving between them. Requests to the server set the mode CallAPI, and
 * the answer sets the mode that follows. The moving effect is first loaded, then cloned by
 * CreateMoveRoomEffect, and UpdateMoveRoomEffect carries it on each frame from its In clip to its
 * Loop clip. DestroyMoveRoomEffect starts the Out clip, after which the same update removes the
 * clone.
 */
using static Veylorn.HeadquartersManager;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Naming, opening and peopling rooms, the way between them, and the pass's bonus.
public sealed partial class HeadquartersMainPanel
{
    const string templateNameMoveRoomEffect = "Panel_Move_Room";

    [Ui] RoomRenameDialog _renameDialog;
    [Ui] Panel_SelectRoom _panelSelectRoom;
    [Ui] Panel_RoomSelectChara _panelRoomSelectChara;
    [Ui] Label _roomTitle;

    /// <summary>Covers the move when the effect's file is missing.</summary>
    [Ui] SceneObject _panelMoveRoom;

    RoyalPlanVipDetailDialog? _royalDialog;
    SceneObject? _moveRoomEffectBundle;
    ClipPlayer? _moveRoomEffectAnim;
    /// <summary>
    /// The first says that the effect is on its way out, the second that the screen is covered and
    /// the room behind may change. UpdateMoveRoomEffect reads the first to choose between looping
    /// and removing.
    /// </summary>
    bool _moveRoomEffectDest, _moveRoomEffectLoop;

    static InteriorManager Room => InteriorManager.Instance!;

    public void SetRoomName(string name) => _roomTitle.Text = name;

    public void OnTouchRoomRenameSubmit(string newName)
    {
        // The converted name replaces the parameter, so the dialog, the request and the saved name
        // all carry the same text.
        _renameDialog.SetRoomName(newName = newName.ToZenkaku()!);
        Manager.ChangeMode(ModeHeadquarters.CallAPI);
        StartRoutine(SeqHeadquarters.Request(done => DataManager.accessor.CheckCustomRoomName(done, newName), result =>
        {
            // An OK does not store the name yet. KeepRoomName sets and saves it, and leaves
            // CallAPI when the save is done; after an error, closing the message does so.
            if (result == DP_RESULT.OK)
            {
                StartRoutine(KeepRoomName(newName));
                return;
            }
            var message = result == DP_RESULT.ERR_HEADQUARTERS_INVALID_ROOMNAME
                ? "無法使用輸入的文字列。\n※房間名稱最多10個字。無法使用表情符號\n或是其他特殊文字。" : $"發生了不明的錯誤({(int)result})";
            PanelCommonDialog.Ask(Seq.NullCommonDialog, message, _ => OnTouchRoomRenameCancel());
        }));
    }

    public void OnTouchRoomRenameCancel() => Manager.ChangeMode(ModeHeadquarters.Normal);

    public void OnTouchMoveRoomSelect(int no)
    {
        // Choosing the room one is already in moves nowhere and just returns to the Normal mode.
        if (no == Room.NowRoomNo)
        {
            OnTouchInteriorBackButton();
            return;
        }
        Sfx.Play("SE_FIX");
        Seq.GoMoveRoom(no);
    }

    public void OnTouchOpenRoom(int no, Action<DP_RESULT> resultCallBack)
    {
        Manager.ChangeMode(ModeHeadquarters.CallAPI);
        DataManager.accessor.OpenCustomRoom(result =>
        {
            // The mode goes back before the caller hears the answer, be it good or bad, so what
            // the caller then does to the list comes after the change.
            Manager.ChangeMode(ModeHeadquarters.RoomSelect);
            resultCallBack(result);
        }, no);
    }

    public void OnTouchSelectCharaOK(int[] charaList)
    {
        Sfx.Play("SE_FIX");
        // Hides the panel at once instead of fading it, before the loading of the new residents
        // begins.
        EnableRoomSelectCharaMenu(false);
        Seq.GoSelectRoomCharaLoad(charaList);
    }

    public void OnTouchSelectCharaCancel() => AskFor(ModeHeadquarters.Normal, "SE_CANCEL");

    public static void PreLoadMoveRoomEffectRequest()
    {
        if (HasMoveRoomEffect)
            AssetBundleManager.Get().LoadRequest(typeof(SceneObject), HeadquartersBundleFilePath, templateNameMoveRoomEffect);
    }

    /// <summary>Whether there is anything to wait for.</summary>
    public bool LoadMoveRoomEffectRequest()
    {
        // Forgetting the earlier asset matters when the file is missing: the caller is told not to
        // wait, and CreateMoveRoomEffect then finds null and takes the plain cover.
        _moveRoomEffectBundle = null;
        PreLoadMoveRoomEffectRequest();
        return HasMoveRoomEffect;
    }

    /// <summary>
    /// Has to finish before CreateMoveRoomEffect, which clones the asset kept here.
    /// </summary>
    public IEnumerator LoadMoveRoomEffectWaitRoutine()
    {
        var effect = new AssetWait<SceneObject>(RoomFolder, templateNameMoveRoomEffect);
        yield return effect;
        _moveRoomEffectBundle = effect.Asset;
    }

    /// <summary>The screen is covered.</summary>
    public bool IsMoveRoomEffectLoop() => _moveRoomEffectLoop;

    public void CreateMoveRoomEffect()
    {
        _moveRoomEffectAnim?.Object.Destroy();
        _moveRoomEffectAnim = _moveRoomEffectBundle ? _moveRoomEffectBundle.Clone(_anchorCenter).Get<ClipPlayer>() : null;
        // With a clip the loop flag starts false and turns true once In has run out. Without one
        // the plain cover is up at once, so the flag is true from the start.
        _moveRoomEffectAnim?.Play("PanelMoveRoom_In");
        (_moveRoomEffectDest, _moveRoomEffectLoop, _panelMoveRoom.Active) = (false, !_moveRoomEffectAnim, !_moveRoomEffectAnim);
    }

    public void DestroyMoveRoomEffect()
    {
        (_moveRoomEffectDest, _moveRoomEffectLoop, _panelMoveRoom.Active) = (true, false, false);
        // The clone is not destroyed here, since it still has to play its way out.
        _moveRoomEffectAnim?.Play("PanelMoveRoom_Out");
    }

    static bool HasMoveRoomEffect => DataManager.file.isServerFileExists(RoomFolder, templateNameMoveRoomEffect);

    void UpdateMoveRoomEffect()
    {
        // Nothing happens while a clip is playing. When In has run out the screen counts as
        // covered and Loop starts; when Out has run out the clone goes.
        if (!_moveRoomEffectAnim || _moveRoomEffectAnim.IsPlaying())
            return;
        if (_moveRoomEffectDest)
        {
            _moveRoomEffectAnim.Object.Destroy();
            return;
        }
        _moveRoomEffectLoop = true;
        _moveRoomEffectAnim.Play("PanelMoveRoom_Loop");
    }

    void EnableRoomSelectCharaMenu(bool enable)
    {
        if (enable)
            _panelRoomSelectChara.Show();
        else
            _panelRoomSelectChara.Object.Active = false;
    }

    void ShowRoomList()
    {
        var owned = UtilityCharacter.GetOwneCardNum();
        _panelSelectRoom.Show();
        _panelSelectRoom.SetOweChardNum(owned);
        foreach (var item in _panelSelectRoom.Items)
        {
            var (no, needed) = (item.GetRoomNo(), DataManager.config.HeadquartersOpenRoomCharaNum(item.GetRoomNo()));
            item.SetRoomName(InteriorManager.GetRoomName(no));
            // The main room counts as open whatever the data says. For the others, with 30
            // characters needed, a player with 29 sees the requirement and one with 30 may open
            // the room.
            if (no == HeadquartersHome.MainRoomNo || DataManager.headquarters.home.IsOpenRoom(no))
                item.SetButton_OpenRoom();
            else if (owned < needed)
                item.SetButton_NoOpenRoom(needed);
            else
                item.SetButton_CanOpenRoom();
        }
        _panelSelectRoom.SetAllRoomTexture();
    }

    void OnTouchRoomRename()
    {
        // The change of mode sends the dialog away, so it comes first.
        AskFor(ModeHeadquarters.RoomRename, "SE_FIX");
        _renameDialog.Show();
        _renameDialog.SetRoomName(Room.GetRoomName());
    }

    static IEnumerator KeepRoomName(string name)
    {
        Manager.SetRoomName(name);
        yield return SeqHeadquarters.InteriorDataSave();
        Manager.ChangeMode(ModeHeadquarters.Normal);
    }

    void OnTouchSelectChara()
    {
        AskFor(ModeHeadquarters.CharaSelect);
        // The list may be null; the panel then starts with empty slots.
        _panelRoomSelectChara.Initialize(Room.CustomRoomCharaList, this);
    }

    void CreateVipDialogWindow()
    {
        var bonus = $"{green}・室內裝飾幣的獲得量{DataManager.config.vip_hq_dailycoin}倍！\n・愛心表現的效果3倍！{end}";
        var joined = !Manager.IsVip ? "" : Manager.IsVipLast ? "VIP通行證最終日！" : "VIP通行證加入中！";
        // The first match wins: no pass, then a pass whose term is running, and last a pass that
        // has been taken but begins to count tomorrow.
        var message = Manager switch
        {
            { IsVip: false } => "VIP通行證加入中，\n義勇軍本部內會發生下述加成獎勵喔！\n",
            { IsVipTerm: true } => "義勇軍本部中下述加成獎勵發生中！\n",
            _ => $"{red}從明天開始{end}義勇軍本部中下述加成獎勵發生中喔！\n",
        };
        var (from, to) = DataManager.navigation.GetStartEndTimeHeadquartersBonus();
        // An older dialog is dismissed first, because the field can hold just one and the new one
        // would take its place.
        CloseVipDialog();
        _royalDialog = RoyalPlanVipDetailDialog.Create(_anchorCenter);
        _royalDialog?.BringIn("VIP加成獎勵～義勇軍本部～", joined, message + bonus, Manager.TimeInRoom, from, to,
            "VIP通行證詳情", "help/about_vipservice.html", "chapter_05", CloseVipDialog);
    }

    void CloseVipDialog()
    {
        _royalDialog?.Dismiss(destroy: true);
        // IsDisplayWindow reads this field, so the back key stays held back until it is cleared.
        _royalDialog = null;
    }
}
