/*
 * Checks whether the player can pay for a launch in AP, soul or challenge keys, and offers
 * recovery when he can't. A check opens either the recovery window or a shortage dialog; the
 * window's choice goes through Recover, and the shop comes back through OnCoinShopClose. Each way
 * ends in a Use method, which closes the dialog and for AP and keys resumes the launch, or in a
 * Cancel method, which clears the selection. _shopPurchased links them: checks lower it, a
 * successful recovery raises it, and the Cancel methods then leave the selection alone. The end of
 * the class deals with full card storage.
 */
using static Veylorn.DP_RESULT;
using static Veylorn.PanelRecoverSelect;

namespace Veylorn;

// What a launch costs, and the ways to get it when it is short. The town or the area waits meanwhile, until it goes on or is given up.
public sealed partial class SeqMap
{
    public enum CoinShopMode { MODE_STAMINA, MODE_SOUL, MODE_BRAVE, MODE_CARD_EXPAND, MODE_CHALLENGEKEY, MAX }

    const string SoulName = daRaid.RaidStaminaName, KeyName = daUzu.ChallengeKeyName;
    const int DefaultApOfSlice = 10;

    PanelRecoverSelect? _panelRecoverSelect;
    ItemUseType _ListType;
    PanelCoinShop? _panelCoinShop;
    CoinShopMode _modeCoinShop;
    PanelCardNumOver? _panelCardNumOver;
    PanelStorageExpansionSelect? _panelStorageExpansion;

    /// <summary>A recovery has worked: the window's closing is no longer a giving up.</summary>
    bool _shopPurchased;

    static bool CanPurchase => DataManager.gameinfo.settings is { purchase: true };
    static bool Has(ItemCode item) => Player.GetItemNum((int)item) > 0;

    /// <summary>The cost after the day's factor, cut to a whole number.</summary>
    public static int ApOf(QuestDigest? quest) => quest is null ? 0 : (int)(DataManager.various.GetAPBonus(quest.quest_id) * quest.stamina);

    /// <summary>
    /// The boost multiplies the cost already cut to a whole number. A cost of 15 at a factor of 0.5
    /// is 7, and at a boost rate of 3 it becomes 21, not 22.
    /// </summary>
    public static int BoostedApOf(QuestDigest? quest) => ApOf(quest) * (ApBoostDialog.IsQuestApBoost(quest) ? ApBoostDialog.ApBoostRate : 1);

    /// <returns>Whether the AP suffice; if not, the player is being offered some.</returns>
    public bool CheckAP(int useVal)
    {
        // A cost below 1 passes without a look at the AP.
        if (useVal < 1 || Player.staminaNow >= useVal)
            return true;
        _shopPurchased = false;
        // Beyond twice the maximum no recovery is offered. With a maximum of 50, a cost of 101 is
        // turned down here, while 100 goes on to the next checks.
        if (useVal > 2 * Player.staminaMax)
            _commonDialog.Tell("任務所需的最大ＡＰ不足。\n請重新再選擇一次。", RecoverAPCancel, sound: "");
        else if (CanRecoverAP(useVal - Player.staminaNow))
            CreateRecoverSelect(ItemUseType.Normal)?.BringIn(ItemUseType.Normal, useVal, null);
        else
            TellShortage("ＡＰ", "要針對恢復ＡＰ\n進行精靈石的購買嗎？", CoinShopMode.MODE_STAMINA, RecoverAPCancel);
        return false;
    }

    /// <summary>
    /// One stone or whole fruit is enough for any shortage, and STAMINA_02 counts only on a
    /// journey. Slices must cover the shortage together: at 10 AP each, 3 slices cover 25 and 2
    /// don't.
    /// </summary>
    static bool CanRecoverAP(int shortage)
    {
        // A missing setting, or one below 1, falls back to the default.
        var ofSlice = DataManager.config.cut_stamina_recover is >= 1 and var set ? set : DefaultApOfSlice;
        // Relies on gameinfo.cover being present whenever the cover is playable and not in mop-up.
        var isJourney = DataManager.cover is { isPlayable: true, isMopUp: false } && !DataManager.gameinfo.cover!.isPrologue();
        return Player.soulStone > 0 || Has(ItemCode.STAMINA_01) || isJourney && Has(ItemCode.STAMINA_02)
            || Player.GetItemNum((int)ItemCode.CUT_STAMINA) * ofSlice >= shortage;
    }

    void RecoverAP(RecoverApItem recoverItem)
    {
        // Only slices are used in numbers, as counted by the window. Any choice not listed is paid
        // with a stone.
        var (name, payment, item, count) = recoverItem switch
        {
            RecoverApItem.Use_Stamina_01 => ("體力果實", ITEMUSE_TYPE.USE_ITEM, ItemCode.STAMINA_01, 1),
            RecoverApItem.Use_Stamina_03 => ("體力果實切片", ITEMUSE_TYPE.USE_ITEM, ItemCode.CUT_STAMINA, _panelRecoverSelect?.GetItemUseNum() ?? 1),
            RecoverApItem.Use_AdReward => ("廣告影片", ITEMUSE_TYPE.USE_ADREWARD, ItemCode.STAMINA_01, 1),
            RecoverApItem.Use_AdRewardS => ("廣告影片", ITEMUSE_TYPE.USE_ADREWARDS, ItemCode.STAMINA_01, 1),
            _ => (daItem.StoneName, ITEMUSE_TYPE.USE_STONE, ItemCode.STAMINA_01, 1),
        };
        // AP that are already full count as success and resume the launch; the other refusals give
        // it up.
        Recover(answer => DataManager.accessor.recoverAP(answer, payment, (int)item, count), UseAP, result => result switch
        {
            ERR_USER_FULL_STAMINA => new($"由於ＡＰ已經完全回復，\n{name}使用失敗。", UseAP),
            ERR_TOO_MANY_RECOVER_ITEM => new("由於ＡＰ回復導致必要的消耗量改變，\n請重新再選擇一次。", RecoverAPCancel),
            ERR_RECOVER_AP_CNT_LIMIT => new("沒有剩餘的廣告影片收看次數。", RecoverAPCancel),
            _ => new(name + "使用失敗，\n因此無法回復ＡＰ。\n請重新再選擇一次", RecoverAPCancel),
        });
    }

    /// <summary>
    /// The state tells who was waiting: the area map, or the town with a casino quest or another
    /// one. In any other state only the dialog closes.
    /// </summary>
    void UseAP()
    {
        DismissCommonDialog();
        if (_state == MapSeqState.AreaMap)
            _panelAreaMap?.ExecTarget();
        else if (_state == MapSeqState.SelectQuest && _selectedQuest is { is_casino: true })
            _panelTown?.ExecTimeAttack();
        else if (_state == MapSeqState.SelectQuest)
            _panelTown?.ExecQuest();
    }

    void RecoverAPCancel()
    {
        DismissCommonDialog("SE_CANCEL");
        // After a successful recovery, or once the map has moved on to another state, the
        // selection must stay.
        if (_shopPurchased || _state is not (MapSeqState.SelectQuest or MapSeqState.AreaMap))
            return;
        ClearScreensSelection();
        if (_state == MapSeqState.AreaMap)
            ShowStoryButtonOfArea();
        if (IsTutorial)
            _mapTutorial.EnableCurrentCollider(true);
    }

    /// <summary>
    /// Doesn't measure the soul itself, so it is to be called when the shortage is already known.
    /// </summary>
    void CheckSoul()
    {
        _shopPurchased = false;
        if (Has(ItemCode.GUTS_01) || Has(ItemCode.GUTS_02) || Player.soulStone > 0)
            CreateRecoverSelect(ItemUseType.Raid)?.BringIn(ItemUseType.Raid, 1, null);
        else
            TellShortage(SoulName, $"要針對{SoulName}恢復\n進行精靈石的購買嗎？", CoinShopMode.MODE_SOUL, RecoverSoulCancel);
    }

    void RecoverSoul(RecoverSoulItem item)
    {
        var (name, payment, code) = item switch
        {
            RecoverSoulItem.Use_Stone => (daItem.StoneName, ITEMUSE_TYPE.USE_STONE, ItemCode.UNDEFINED),
            RecoverSoulItem.Use_Guts_01 => ("魂力果實", ITEMUSE_TYPE.USE_ITEM, ItemCode.GUTS_01),
            _ => ("超魂力果實", ITEMUSE_TYPE.USE_ITEM, ItemCode.GUTS_02),
        };
        Recover(answer => DataManager.accessor.recoverBP(answer, payment, (int)code), UseSoul, result => result == ERR_USER_FULL_POWER
            ? new($"{SoulName}已經完全回復，故\n{name}沒有使用。", UseSoul)
            : new($"{name}無法使用，故\n{SoulName}無法回復。\n請再次選擇", RecoverSoulCancel));
    }

    /// <summary>
    /// Unlike UseAP this resumes nothing; the selection stays for the player to launch again.
    /// </summary>
    void UseSoul() => DismissCommonDialog();
    void RecoverNewRaidSoulCancel() => RecoverSoulCancel();

    void RecoverSoulCancel()
    {
        DismissCommonDialog();
        if (!_shopPurchased)
            _panelTown?.ClearSelectedState();
    }

    /// <returns>Whether the keys suffice for the chosen stage; if not, the player is being offered some.</returns>
    bool CheckChallengeKeys()
    {
        // With no stage chosen the need is 0 keys.
        if (CommonStatusCheck.IsEnoughUzuChallengeKey(_selectedUzu?._needUzuKey ?? 0))
            return true;
        _shopPurchased = false;
        // This is the number of recovery items one use takes, not the number of missing keys.
        var needed = DataManager.Uzu.ChallengeItemUseNum;
        if (Player.GetItemNum((int)ItemCode.UZU_CHALLENGE_RECOVER) >= needed)
            CreateRecoverSelect(ItemUseType.Uzu)?.BringIn(ItemUseType.Uzu, needed, _ => ResetUzuTransitionFlag());
        else
            _commonDialog.Tell(KeyName + "不夠。", RecoverChallengeKeyCancel, gone: ResetUzuTransitionFlag);
        return false;
    }

    void RecoverChallengeKey(RecoverChallengeKeyItem item)
    {
        const int code = (int)ItemCode.UZU_CHALLENGE_RECOVER;
        var (name, payment, id) = item == RecoverChallengeKeyItem.Use_Stone
            ? (daItem.StoneName, ITEMUSE_TYPE.USE_STONE, 0)
            : (DataManager.item.GetName(code), ITEMUSE_TYPE.USE_ITEM, code);
        // A reset of the keys means that the stage is gone, so the player leaves it, to the area
        // if that is enabled and otherwise to the world. Full keys resume the launch.
        Recover(answer => DataManager.accessor.recoverChallengeKey(answer, payment, id), UseChallengeRecover, result => result switch
        {
            ERR_UZU_RESET_UZU_KEY => new(UzuGone + "\n\n無法使用道具。\n", () => LeaveVanishedUzu(DataManager.map.getAreaInfo(_currentAreaID) is { enable: true })),
            ERR_UZU_KEY_MAX => new($"因為所有的{KeyName}都已經全部回復、\n{name}無法使用。", UseChallengeRecover),
            _ => new($"{name}因為無法使用、\n{KeyName}無法進行回復。\n請重新進行選擇", RecoverChallengeKeyCancel),
        });
    }

    void UseChallengeRecover()
    {
        DismissCommonDialog();
        _panelTown?.ExecUzu();
    }

    /// <summary>
    /// Clears the town's selection first, then the stage, which is kept after a successful
    /// recovery.
    /// </summary>
    void RecoverChallengeKeyCancel()
    {
        RecoverSoulCancel();
        if (!_shopPurchased)
            ForgetUzu();
    }

    /// <summary>
    /// Shared by all three recoveries. Every refusal passed in must have a Then, because there is
    /// no default here as there is in Enter.
    /// </summary>
    void Recover(Action<Action<DP_RESULT>> send, Action resume, Func<DP_RESULT, Refusal> refusalOf)
    {
        _shopPurchased = false;
        this.Request(send, result =>
        {
            DismissCommonDialog();
            if (result != OK)
            {
                var (text, then) = refusalOf(result);
                ShowError(text, then!);
                return;
            }
            resume();
            // Raised only now, so that a Cancel call that arrives when the window closes doesn't
            // undo the resumed launch.
            _shopPurchased = true;
        });
    }

    PanelRecoverSelect? CreateRecoverSelect(ItemUseType type)
    {
        // The window is reused for the same type and rebuilt for another. Create may return
        // nothing, so callers check for null.
        if (_ListType != type)
            Remove(ref _panelRecoverSelect);
        if (!_panelRecoverSelect)
        {
            (_ListType, _panelRecoverSelect) = (type, PanelRecoverSelect.Create(_nullCommonDialog));
            _panelRecoverSelect?.Initialize(Object);
        }
        return _panelRecoverSelect;
    }

    void TellShortage(string what, string offer, CoinShopMode shop, Action giveUp)
    {
        var message = Red(what + "不足！") + "\n\n";
        // Where purchases are not allowed, the message has no offer and reading it means giving
        // up.
        if (CanPurchase)
            _commonDialog.Ask(message + offer, "購買", "放棄", yes => (yes ? () => CoinShop(shop) : giveUp)());
        else
            _commonDialog.Tell(message, giveUp, sound: "SE_CANCEL");
    }

    void CoinShop(CoinShopMode mode)
    {
        DismissCommonDialog();
        _modeCoinShop = mode;
        if (!_panelCoinShop)
            _panelCoinShop = Create<PanelCoinShop>("Shop/Null_CoinShop", _nullCommonDialog);
        // Set at each opening, because the panel is reused and its mode may differ. Expanding the
        // storage returns to its own dialog and doesn't pass through OnCoinShopClose.
        _panelCoinShop.setCloseCallback(Object, mode == CoinShopMode.MODE_CARD_EXPAND ? nameof(ExpandCardMaxNum) : nameof(OnCoinShopClose));
        _panelCoinShop.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    // AP and keys may have come back by themselves while the player was shopping.
    void OnCoinShopClose()
    {
        switch (_modeCoinShop, HasStones: Player.soulStone > 0)
        {
            case (CoinShopMode.MODE_STAMINA, false): RecoverAPCancel(); break;
            // If the check fails, it has already opened a new offer, and the empty case below ends
            // the switch. That case must stay after the guarded ones, and before the last two,
            // which would treat AP and keys as soul.
            case (CoinShopMode.MODE_STAMINA, true) when CheckAP(BoostedApOf(_selectedQuest)): UseAP(); break;
            case (CoinShopMode.MODE_CHALLENGEKEY, false): RecoverChallengeKeyCancel(); break;
            case (CoinShopMode.MODE_CHALLENGEKEY, true) when CheckChallengeKeys(): UseChallengeRecover(); break;
            case (CoinShopMode.MODE_STAMINA or CoinShopMode.MODE_CHALLENGEKEY, _): break;
            case (_, false): RecoverSoulCancel(); break;
            default: CheckSoul(); break;
        }
    }

    void SetCardNumOverWarning()
    {
        if (!_panelCardNumOver)
            _panelCardNumOver = Create<PanelCardNumOver>("Common/Panel_CardNumOver", _nullCommonDialog);
        _panelCardNumOver.Initialize();
        _panelCardNumOver.BringIn(choice =>
        {
            if (choice == PanelCardNumOver.ExecType.Expand)
                ExpandCardMaxNum();
            else if (choice == PanelCardNumOver.ExecType.Sell)
            {
                // The type is static and must be set before leaving, as the sell scene is created
                // afterwards.
                PanelSell.StartShowType = CardType.Chara;
                Leave("Sell");
            }
            // The window closes on any choice. The second callback frees the field, so the next
            // warning builds a new window.
            _panelCardNumOver?.Dismiss();
        }, _ => _panelCardNumOver = null);
    }

    void ExpandCardMaxNum()
    {
        if (!_panelStorageExpansion)
            _panelStorageExpansion = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _nullCommonDialog);
        // The field is freed when the dialog reports back, and the next call creates a fresh one.
        _panelStorageExpansion?.ShowStorageExpansionDialog(_ => _panelStorageExpansion = null);
    }

    public void ErrorStoneShortage() => _commonDialog.Tell("精靈石不夠。" + (CanPurchase ? "\n精靈石可在商店購入。" : ""));
}
