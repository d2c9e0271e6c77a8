/*
 * Runs the steps between the victory and the board: the characters' experience, the logo, their
 * level-ups, the beloved levels, and the offer of friendship to the helper. Each is a coroutine
 * that sets its state and tap action through Enter and returns when its show is over. ShowWinLogo
 * decides between the tower's logo and the ordinary one, and the level-up steps take whichever is
 * there off the screen. OfferFriendship halts until SetStartReqFriend if the battle asks for it,
 * then until the dialog is answered.
 */
using System.Numerics;

namespace Veylorn;

// The first steps play on the field, around the units.
public sealed partial class PanelResultWin
{
    const string Yes = "是", No = "否";
    /// <summary>
    /// In hundredths of a second, so the clock stops at 9999.99.
    /// </summary>
    const int LongestClearTime = 999999;

    [Ui] ClipPlayer _winLogo, _apBoost;
    [Ui] Label _clearTime, _apBoostLabel;
    [Ui] SceneObject _charaExpNote, _nullTowerResult, _helperPlate, _nullHelperItem, _nullHelperWindow, _helperRing;

    BeltTowerWin? _towerWinLogo;
    bool _pauseReqFriend;

    bool IsLogoPlaying => _towerWinLogo ? _towerWinLogo.IsAnimationPlaying() : _winLogo.IsPlaying();

    /// <summary>The tutorial has had its say; the question may come.</summary>
    public void SetStartReqFriend() => _pauseReqFriend = false;

    IEnumerator ShowCharaExp()
    {
        Enter(ResultDispState.Init, Hurry);
        yield return Linger(1);
        Enter(ResultDispState.ExpChara, Hurry);
        PlayerManager.Get()?.SetExperience(_battleEarnings);
        Sfx.Play("SE_GROWUP_01");
        _charaExpNote.Active = HasExpBonus && DataManager.navigation.data?.exp_bonus?.chara_exp > 0 && BattleManager.Get()?.IsSpParty != true;
        yield return Linger(1.5f);
    }

    IEnumerator ShowWinLogo()
    {
        // Both are needed: the step waits for the pause and for the logo, and cutting one short
        // would leave the other.
        Enter(ResultDispState.WinLogo, () =>
        {
            SkipLogo();
            Hurry();
        });
        if (_isTower)
            (_towerWinLogo = Templates.Create<BeltTowerWin>("Battle/Belt_Tower_Win", _nullTowerResult))?.StartWinLogo();
        else
            _winLogo.Object.Active = true;
        _clearTime.Text = Hud.Seconds(Math.Min((int)((BattleManager.Get()?.getBattlePlayTime() ?? 0) * 100), LongestClearTime));
        if (BattleManager.BattleApBoostRate > 1)
        {
            (_apBoostLabel.Text, _apBoost.Object.Active) = ($"{BattleManager.BattleApBoostRate}倍", true);
            _apBoost.Queue("Result_AP_Booster_loop");
        }
        yield return Linger(2.5f);
        yield return Wait.For(() => !IsLogoPlaying);
        _charaExpNote.Active = false;
    }

    void SkipLogo()
    {
        _towerWinLogo?.SkipWinLogo();
        _winLogo.SkipToEnd();
    }

    IEnumerator ShowCharaLevelUps()
    {
        Enter(ResultDispState.LvUpChara, SkipLogo);
        _towerWinLogo?.EndWinLogo();
        _winLogo.Play("Result_LogoWin_Out");
        yield return Wait.For(() => !IsLogoPlaying);
        // The panel is created in the last condition, so none is made for a character whose levels
        // stayed the same; a change of maxlv alone is enough.
        foreach (var result in _battleEarnings.chara ?? [])
            if (result is { prev: { } before, now: { } after } && (before.lv != after.lv || before.maxlv != after.maxlv)
                && Templates.Create<PanelLvUpChara>("Common/Ver3/Panel_LvUpChara_Off", Object) is { } panel)
            {
                panel.isAnchorOff = true;
                panel.SetLevelUpInfo(result);
                yield return Await(panel);
            }
    }

    IEnumerator ShowBelovedLevelUps()
    {
        Enter(ResultDispState.BelovedLvUp);
        _winLogo.Object.Active = false;
        // ShowCharaLevelUps doesn't run when no character experience was gained, so the logo may
        // still be standing.
        _towerWinLogo?.EndWinLogo();
        yield return Wait.For(() => !IsLogoPlaying);
        // Whole division groups the levels: in tens, 18 to 21 is shown (1 and 2) but 12 to 17 is
        // not (1 and 1); with a step of 1 any change counts.
        var step = PanelStandardSetting.IsBelovedLvUpSkipSetting() ? 10 : 1;
        foreach (var gain in _battleEarnings.beloved ?? [])
        {
            var (before, after) = BelovedLevels(gain);
            var result = Array.Find(_battleEarnings.chara ?? [], chara => chara?.srcCharaID == gain.src_cid);
            if (before / step == after / step || result?.charaTex is null)
                continue;
            var presentation = new PanelLvUpBelovedCtrl();
            presentation.Initilize(Object, result.charaID, after, before, result.charaTex, InterfaceManager.Get()?._UIRoot, bgEnable: true);
            // Nothing else here drives this presentation, so it is updated by hand once a frame
            // until it is done.
            for (; !presentation.IsDone(); presentation.Update())
                yield return null;
            presentation.Destory();
        }
    }

    /// <summary>A character whose level the server has not told yet is measured by its points.</summary>
    static (int Before, int After) BelovedLevels(DiffBelovedResult gain)
    {
        var level = DataManager.charaFavorLv.GetCharaFavorLv(gain.src_cid);
        // The stored level is taken to include the gain: 7 after a gain of 2 means 5 before.
        if (level >= 1)
            return (level - gain.lv, level);
        var points = DataManager.charaFavorLv.getCharaFavorVal(gain.src_cid);
        return (daCharaFavorLv.CalcFavorLv(points - gain.val), daCharaFavorLv.CalcFavorLv(points));
    }

    IEnumerator OfferFriendship()
    {
        var battle = BattleManager.Get();
        // The question is only for a stranger while the player's list has room; a missing helper
        // or player ends the step before anything is shown.
        if (DataManager.battle.selectedHelper is not { isFriend: false, isStudent: false, isTeacher: false, IsOwnHelper: false } helper
            || DataManager.user.player is not { } player || player.friendCnt >= player.friendMax || battle is { isNPCBattle: true })
            yield break;
        Enter(ResultDispState.ReqFriendPre);
        _helperPlate.Active = true;
        HelperInfoItem.ShowAfterBattle(_nullHelperItem, helper);
        var unit = battle?.FindHelper();
        Encircle(unit);
        // From here on the other units are hidden, so the step has to reach the call that shows
        // them again.
        ShowAllBut(unit, show: false);
        _pauseReqFriend = battle?.IsWaitReqFriend() == true;
        // The ring is placed again each frame, so it stays on the unit if that moves.
        for (; _pauseReqFriend; Encircle(unit))
            yield return null;

        Enter(ResultDispState.ReqFriend);
        // Null until the dialog's callback has answered; the second loop waits for that.
        bool? wanted = null;
        var dialog = PanelCommonDialog.CreateCommonDialog(_nullHelperWindow)!;
        dialog.SetCommonDialog(yes => wanted = yes, PanelCommonDialog.TitleType.TextOnly,
            "和成為協力者的玩家\n成為好友吧！", "成為好友後有很多好處喔！\n要發出好友申請嗎？", true, true);
        dialog.SetOKButtonTxt(Yes);
        dialog.SetCancelButtonTxt(No);
        dialog.EnableFadeBG(false);
        for (; wanted is null; Encircle(unit))
            yield return null;

        OnReqFriend(wanted.Value, helper.uid);
        dialog.Dismiss(true);
        _helperPlate.Active = false;
        ShowAllBut(unit, show: true);
    }

    /// <summary>The window would stand on the others' legs.</summary>
    static void ShowAllBut(CharaBehavior? helper, bool show)
    {
        foreach (var unit in BattleManager.Get()?.GetAllCharaList() ?? [])
            if (unit != helper)
            {
                // Body and shadow are switched one by one, and the unit's own object stays as it
                // is.
                unit.BodyTransform?.Active = show;
                unit.Object.Child("Shadow")?.Active = show;
            }
    }

    // Whatever the server answers, the result goes on.
    static void OnReqFriend(bool wanted, int uid)
    {
        Sfx.Play(wanted ? "SE_FIX" : "SE_CANCEL");
        if (!wanted)
            return;
        SequenceManager.ShowProgressIconNonBlock(true);
        DataManager.accessor.friendOfferAfterBattle(static _ => SequenceManager.ShowProgressIconNonBlock(false), uid);
    }

    void Encircle(CharaBehavior? unit)
    {
        // Without a helper on the field the ring is hidden and keeps its place.
        _helperRing.Active = unit;
        if (unit)
            _helperRing.Position = Hud.ToGui((unit.BodyTransform ?? unit.Object).Position + Vector3.UnitY);
    }
}
