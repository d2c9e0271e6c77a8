/*
 * Leads the player from defeat to either a revival or giving up. SetResult stores the facts and
 * starts Present, which shows the plate for two seconds before InitContinueSelect makes the offer.
 * From there the dialogs' callbacks move _state along: a revival goes through RequestContinue to
 * the server's answer in OnAnswer, a lack of stones to the shop, and a refusal to a second
 * question. Several of these paths lead back to InitContinueSelect, until IsContinue or IsGiveUp
 * turns true.
 */
using TitleType = Veylorn.PanelCommonDialog.TitleType;

namespace Veylorn;

/// <summary>Shows a defeat, and offers to go on for a revival item or a spirit stone.</summary>
public sealed class PanelResultLose : Component
{
    public enum ContinueState { None, SelectContinue, ConfirmQuit, SelectShop, BattleGiveUp, BattleContinue, Max }

    const float PlateSeconds = 2;
    const int AboveDialog = 10;

    [Ui] SceneObject _nullLosePlate, _nullContinuePanel;

    ContinueState _state = ContinueState.Max;
    PanelCommonDialog? _commonDialog, _checkDialog;
    PanelCoinShop? _panelCoinShop;
    BattleMode _mode;
    bool _overLine, _bCanContinue = true;
    int _numStone;
    long _numRevival;
    float _fAddRaidBossTime;

    public bool IsGiveUp() => _state == ContinueState.BattleGiveUp;
    public bool IsContinue() => _state == ContinueState.BattleContinue;

    bool IsRaidBoss => _mode == BattleMode.RaidBoss;
    bool IsNewAngerRaidBoss => _mode == BattleMode.NewRaidAngerBoss;
    bool IsNewRaid => _mode == BattleMode.NewRaidBoss || IsNewAngerRaidBoss;
    /// <summary>
    /// Revival items are used up before stones. The offer's text and the request both follow from
    /// this, so a change to _numRevival switches both.
    /// </summary>
    bool UsesItem => _numRevival >= 1;
    ITEMUSE_TYPE _continueMode => UsesItem ? ITEMUSE_TYPE.USE_ITEM : ITEMUSE_TYPE.USE_STONE;
    string Title => _overLine ? "被突破了……" : "全滅了……";

    /// <param name="overLine">An enemy broke through; else the whole party is down.</param>
    /// <param name="addTime">Seconds that a continue adds to a raid's limit.</param>
    public void SetResult(bool overLine, long numRevival, int numStone, BattleMode mode, float addTime, bool canContinue)
    {
        (_overLine, _numRevival, _numStone, _mode) = (overLine, numRevival, numStone, mode);
        _fAddRaidBossTime = addTime;
        _bCanContinue = canContinue;
        StartRoutine(Present());
    }

    IEnumerator Present()
    {
        _nullLosePlate.Active = true;
        yield return Wait.Seconds(PlateSeconds);
        InitContinueSelect();
    }

    void InitContinueSelect()
    {
        _state = ContinueState.SelectContinue;
        if (!_commonDialog)
            _commonDialog = PanelCommonDialog.CreateASCTCommonDialog(_nullContinuePanel)!;
        var dialog = _commonDialog;
        // Here there is nothing to choose, so the dialog gets a single button that leads to
        // Acknowledge.
        if (SequenceManager.IsTutorial() || !_bCanContinue)
        {
            var text = SequenceManager.IsTutorial() ? "再玩一次" : $"{Red("本關卡\n無法接關。")}\n{Hint()}";
            dialog.SetCommonDialog(_ => Acknowledge(), TitleType.TextOnly, Title, text, true, false);
            dialog.SetOKButtonTxt("OK");
            return;
        }
        var (name, count) = UsesItem ? (DataManager.item.GetName((int)ItemCode.REVIVAL_01), _numRevival) : (daItem.StoneName, _numStone);
        var offer = $"[c][048600]{name}[/c][-]１個，就會ＨＰ補滿復活喔！\n";
        // Main quests get a text of their own, which names the boosts of a revival; raids keep the
        // general text even if the quest flag is set.
        if (BattleManager.Get()?.isMainQuest == true && !IsRaidBoss && !IsNewRaid)
            dialog.SetCommonDialog(ContinueGame, TitleType.CommonBase, "主線關卡接關", $"[c][BB0000]{Title}[/c][-]\n{offer}{MainQuestAdvantage(count)}", true, true);
        else
            dialog.SetCommonDialog(ContinueGame, TitleType.TextOnly, Title, $"{offer}{AddContinueBonus()}（目前持有數：{count}個）", true, true);
        dialog.SetOKButtonTxt("復活！");
        dialog.SetCancelButtonTxt("放棄");
        if (!UsesItem)
            dialog.SetASCTButtonDefaultCallback();
    }

    static string Red(string text) => $"[c][CD143C]{text}[/c][-]";

    static string MainQuestAdvantage(long count) =>
        $"此外{Red("可獲得大量法力球")}！{Red("我方的攻擊力・HP大幅增加")}！\n{Red("敵方的攻擊力・防禦力也會弱化")}！\n（現在的所持數：{count}個）";

    string AddContinueBonus() => $"此外，復活時可獲得{Red("大量法力球")}！！\n"
        + (IsRaidBoss && _fAddRaidBossTime > 0 ? $"魔神討伐限制時間也會{Red($"額外增加{_fAddRaidBossTime:0.##}秒")}喔！\n" : "");

    /// <summary>
    /// The order matters: the new raid's hint needs its boss data, and without that the later cases
    /// are tried.
    /// </summary>
    string Hint() => _mode switch
    {
        BattleMode.DuelGate => "重新確認風格和絆記憶再次挑戰！",
        _ when IsNewAngerRaidBoss && DataManager.gameinfo.new_raid?.angerBossQuestData is { } boss => $"與伙伴合作，連段COMBO\n擊破敵人{boss._bossName}吧！",
        _ when DataManager.raid.isCurrentBossAnger() => "與伙伴合作，連段COMBO，\n擊破暴走魔神吧！",
        _ => "強化隊伍再次挑戰！",
    };

    /// <summary>The tutorial's battles go on for free.</summary>
    void Acknowledge()
    {
        _commonDialog!.Dismiss();
        // This dialog appears in the tutorial or when no continue is allowed, so going on from
        // here happens just in a tutorial that allows it.
        _state = _bCanContinue ? ContinueState.BattleContinue : ContinueState.BattleGiveUp;
        Sfx.Play(_bCanContinue ? "SE_FIX" : "SE_TOUCH");
    }

    void ContinueGame(bool revive)
    {
        Sfx.Play(revive ? "SE_FIX" : "SE_TOUCH");
        // With an item or a stone the offer stays open until the server answers. Without either,
        // agreeing leads to the shop, and refusing asks once more, as the loot is lost.
        if (revive && (UsesItem || _numStone != 0))
        {
            RequestContinue();
            return;
        }
        _commonDialog!.Dismiss();
        if (revive)
            InitShopSelect();
        else
            Ask(ContinueState.ConfirmQuit, "真的要放棄戰鬥嗎？", "已獲得的寶箱和金幣、經驗值\n都會失去。\n\n真的確定嗎？ ", GiveUp);
    }

    void GiveUp() => _state = ContinueState.BattleGiveUp;

    void RequestContinue()
    {
        // Names either a quest or a boss; the other id is -1, and so is a quest or raid boss that
        // is not found.
        var (quest, boss) = IsRaidBoss ? (-1, DataManager.raid.execCurrent?.boss_id ?? -1)
            : IsNewRaid ? (-1, BattleManager.BattleNewRaidBossID)
            : (DataManager.quest.lastPlayedQuest?.quest_id ?? -1, -1);
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.battleContinue(OnAnswer, quest, boss, _continueMode);
    }

    /// <summary>
    /// The offer closes on success and failure alike. A lack of items or stones leads to the shop
    /// question, while another error is shown with its number and then leads back to the offer.
    /// </summary>
    void OnAnswer(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        // The answer may arrive after the panel is gone. The progress icon is switched off before
        // this check, or it would stay on.
        if (IsDestroyed)
            return;
        _commonDialog!.Dismiss();
        if (result == DP_RESULT.OK)
            _state = ContinueState.BattleContinue;
        else if (result is DP_RESULT.ERR_ITEM_LACK or DP_RESULT.ERR_STONE_NOT_ENOUGH)
        {
            // Else the next offer would ask for the missing item again, however many stones there are.
            if (result == DP_RESULT.ERR_ITEM_LACK)
                _numRevival = 0;
            InitShopSelect();
        }
        else
            Tell("接關失敗", $"無法復活，請再試一次。\n(Err:{(int)result})", InitContinueSelect);
    }

    void InitShopSelect()
    {
        const string title = "精靈石不足";
        // Where purchases are off or the settings are missing, the message's OK gives up the
        // battle.
        if (DataManager.gameinfo.settings is { purchase: true })
            Ask(ContinueState.SelectShop, title, "要購買精靈石嗎？", OpenShop);
        else
            Tell(title, "無法復活", GiveUp);
    }

    void OpenShop()
    {
        if (!_panelCoinShop)
            _panelCoinShop = Templates.Create<PanelCoinShop>("Shop/Null_CoinShop", _nullContinuePanel)!;
        // The shop reports back by method name, so OnCoinShopClose has to stay a method of this
        // component.
        _panelCoinShop.setCloseCallback(Object, nameof(OnCoinShopClose));
        _panelCoinShop.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    public void OnCoinShopClose()
    {
        // The count is read anew whether or not something was bought. If it is still 0 and there
        // is no item, agreeing to the offer leads to the shop question again.
        _numStone = DataManager.user.player?.soulStone ?? 0;
        InitContinueSelect();
    }

    /// <summary>"No" leads back to the offer.</summary>
    void Ask(ContinueState state, string title, string text, Action yes)
    {
        // Set before the dialog opens; on "no", InitContinueSelect sets it back to SelectContinue.
        _state = state;
        var dialog = Check(title, text, canRefuse: true, agreed =>
        {
            Sfx.Play(agreed ? "SE_TOUCH" : "SE_CANCEL");
            (agreed ? yes : InitContinueSelect)();
        });
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");
    }

    void Tell(string title, string text, Action then) => Check(title, text, canRefuse: false, _ => then()).SetOKButtonTxt("OK");

    PanelCommonDialog Check(string title, string text, bool canRefuse, Action<bool> answer)
    {
        if (!_checkDialog)
            _checkDialog = PanelCommonDialog.CreateCommonDialog(_nullContinuePanel)!;
        var dialog = _checkDialog;
        // The offer's dialog must have been made before, since this one is placed ten above its
        // depth, even when the offer is already dismissed.
        dialog.SetDepth(_commonDialog!.GetDepth() + AboveDialog);
        dialog.SetCommonDialog(agreed =>
        {
            // Closes before the answer runs, as that may bring up the offer or the shop.
            dialog.Dismiss();
            answer(agreed);
        }, TitleType.TextOnly, title, text, true, canRefuse);
        return dialog;
    }
}
