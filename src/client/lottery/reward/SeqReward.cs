/*
 * Presents the new cards of a batch one after another and then leads to a list, an information
 * panel or the way out. OnStart takes the batch, and Present plays the draw or alchemy effect
 * before ShowCards loops over the cards. That routine mostly waits: taps in Reward_OnFingerTap
 * bring a card in, prepare the next one and dismiss the current one, and the routine reacts to the
 * state and to the card's own progress. A newcomer's drama interrupts the loop, and NextCard
 * resumes it at _currentCardIndex.
 */
namespace Veylorn;

/// <summary>The scene that presents one batch of new cards, card by card. It must be entered with a plain fade.</summary>
public sealed partial class SeqReward : Component
{
    public enum SeqState
    {
        GachaEffect, AlchemyEffect, Loading, RareInfo, CardIn, CardOut, NewCommerEvent, ViewGetList, ViewCharaInfo, FadeWait, SendToPresentBox,
        GoToCompose, GoToAlchemy, Done, Max,
    }

    const int DialogDepth = 1200, DialogOrder = 3;

    /// <summary>How the forge shines after an alchemy.</summary>
    public static int AlchemyEffectPattern { get; set; }

    /// <summary>Where the cards come from.</summary>
    public static bool IsLottery, IsAlchemy, IsReturnUzuResult, IsRaidReward, IsNewRaidReward;

    [Ui] SceneObject _nullReward, _nullCard, _nullRare, _nullNextGeneration, _nullRareInfo, _nullEffect, _nullNewCommer, _nullDialog, _shine;
    [Ui] Tween _fader;
    [Ui] Button _skipButton;

    /// <summary>
    /// Max matches no check in the tap and skip handlers, so input does nothing until a step sets
    /// its own state.
    /// </summary>
    SeqState _state = SeqState.Max;
    string _lastSeq = "";
    List<ArcanaInfo> _batch = [];

    /// <summary>The next card to be prepared.</summary>
    int _currentCardIndex;

    /// <summary>Some card found no room in the box.</summary>
    bool _sendToPresentBox;

    /// <summary>
    /// The next card is filled in by a tap while the current one is leaving; the loop in ShowCards
    /// then promotes it to current.
    /// </summary>
    RewardedCard? _curRewardCard, _nextRewardCard;
    PanelNewCommer? _panelNewCommer;
    /// <summary>
    /// The routine that Run started last. Skip stops it as well, so the main flow must be started
    /// through Run.
    /// </summary>
    Routine? _showing;

    public static bool IsCharacterCard(ArcanaInfo? card) => card?.type == CardType.Chara;

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Stop();
        _lastSeq = SequenceManager.GetLastSequenceName();
        // What was taken out of the box earlier is not told after other cards.
        if (_lastSeq != "Present")
            SeqPresent.ClearPresentCounts();
        CreateCommonMenu();
        // An empty or missing batch is logged and the scene left at once; the code after this may
        // rely on at least one card.
        if (RewardManager.TakeCardList() is not { Count: > 0 } batch)
        {
            DebugUtils.LogError("Rewardに来たのに取得出来るカードがありません");
            Leave();
            return;
        }
        _batch = batch;
        _sendToPresentBox = batch.Exists(static card => card.notOwnedCard);
        // Must come before the first card is prepared, because SetCard asks this list whether a
        // card is new.
        RewardManager.LoadAlreadyCardList();
        CheckRaidRewards();
        // A draw is always played in full; other sources may ask to skip the animation.
        if (IsLottery || !RewardManager.IsSkipCardAnimation())
            Run(Present());
        else
            ShortCardIn();
    }

    /// <summary>Materials that the player knows don't come in one by one.</summary>
    void ShortCardIn()
    {
        if (_batch.Count > 1)
            Run(StartGetList());
        else
            Leave();
    }

    /// <summary>One thing happens at a time: whatever the player asks for ends what was going on.</summary>
    void Run(IEnumerator steps)
    {
        // Stopping first keeps two routines from changing the state and the cards at the same
        // time.
        _showing?.Stop();
        _showing = StartRoutine(steps);
    }

    void CheckRaidRewards()
    {
        // The comparison only logs a mismatch; the batch is shown as it is. The stored reward is
        // cleared so that it isn't compared with a later batch.
        if (IsRaidReward)
        {
            if (CardsIn(DataManager.raid._coopRaidReward) != _batch.Count)
                DebugUtils.LogWarning("報酬数と獲得数がサーバ側と不一致な可能性あり");
            DataManager.raid.clearCoopRaidReward();
        }
        if (IsNewRaidReward)
        {
            if (CardsIn(DataManager.newRaid._coopNewRaidReward) is var rewards && rewards != _batch.Count)
                DebugUtils.LogWarning($"報酬数と獲得数がサーバ側と不一致な可能性あり getNum:{_batch.Count} rewardNum:{rewards}");
            DataManager.newRaid.clearCoopNewRaidReward();
        }
        IsRaidReward = IsNewRaidReward = false;

        // Counts cards, not entries: two card items with val 2 and 3 and a non-card item with val
        // 10 make 5. Null arrays and entries count as 0.
        static long CardsIn(ItemDetail?[]? rewards) => rewards?.Sum(static item => item?.isCardType() == true ? item.val : 0) ?? 0;
    }

    IEnumerator Present()
    {
        // Requested before the opening effect, so that the downloads can run while it plays.
        PreloadCards();
        _skipButton.Object.Active = _batch.Count > 1;
        if (IsLottery)
        {
            _state = SeqState.GachaEffect;
            SequenceManager.ShowLoadingIcon(false);
            var effect = Resources.Instantiate<PanelGachaEffect>("2D/Prefab/Lottery/PanelGachaEffect", _nullEffect)!;
            _fader.Object.Active = true;
            _fader.PlayForward();
            yield return Wait.For(effect.IsEffectEnd);
            effect.Object.Destroy();
        }
        else if (IsAlchemy)
        {
            _state = SeqState.AlchemyEffect;
            var forge = Resources.Instantiate<EffectAlchemy>("Effect/Prefab/UE_Weapon_gacha", _nullEffect)!;
            forge.Play(AlchemyEffectPattern);
            LoadAlchemyEvent();
            yield return Wait.For(forge.IsFinish);
            forge.Object.Destroy();
        }
        // The pattern is static and would otherwise carry over into the next alchemy.
        AlchemyEffectPattern = 0;
        yield return ShowCards();
    }

    public void FadeEnd() => _fader.Object.Active = false;

    void PreloadCards()
    {
        // Several copies of a card share one ID and need one request.
        foreach (var card in _batch.DistinctBy(static card => card.ID))
        {
            Download(typeof(Texture), "Card_OrgSize", CharaPicture.Card(card.ID));
            if (!IsCharacterCard(card))
                continue;
            Download(typeof(Texture), "Trimmed_Whole", CharaPicture.Whole(card.ID));
            Download(typeof(AudioClip), "Voice", PanelNewCommer.VoiceOf(card.ID));
        }

        // A single character ends on its information screen.
        if (_batch is [{ cardInfo: { type: CardType.Chara } only }])
            CharacterFactory.LoadCharacter(only.ID, only.weaponid, isCacheable: false, eCharaType.PLAYER, isDownloadOnly: true);

        // Only a head start: low priority, and errors are ignored.
        static void Download(Type type, string folder, string name) =>
            AssetBundleManager.Get().DownloadRequest(type, "Bundle/" + folder, name, AssetBundleManager.ePriority.Low, ignoreErr: true);
    }

    /// <summary>From the next card on, until the batch ends or a newcomer wants to be introduced.</summary>
    IEnumerator ShowCards()
    {
        var card = _curRewardCard = SetCard();
        yield return SetRewardCard(card);
        while (true)
        {
            yield return ShowRareInfo();
            card.BringCardIn(CardMode);
            _state = SeqState.CardIn;
            // Also ends when the state has changed, because a tap can dismiss the card before this
            // routine looks again. The prompt below is then not shown for a card that is already
            // leaving.
            yield return Wait.For(() => _state != SeqState.CardIn || card.IsCardIn);
            SequenceManager.ShowTouchPlease(_state == SeqState.CardIn);
            yield return Wait.For(() => card.IsCardOut);
            HideRareInfo();
            // No next card means that the batch is through or that this card has a drama; the tap
            // handler prepares none in either case.
            if (!_nextRewardCard)
                break;
            var next = _nextRewardCard;
            // The old card is kept until the next one has its picture, so the stage isn't empty
            // while that loads.
            yield return Wait.For(() => next.IsTextureReady);
            card.DestroyCard();
            (card, _curRewardCard, _nextRewardCard) = (next, next, null);
        }
        // The drama comes first and may interrupt the batch; cards still waiting are taken up by
        // NextCard afterwards. In the other branches the batch is finished.
        if (card.PlayIntroDrama)
            yield return Introduce();
        else if (_sendToPresentBox)
            ShowToPresentBoxInfo(AfterPresentBox);
        else if (_batch.Count > 1)
            yield return StartGetList();
        else if (_batch[0].is_new || _lastSeq != "Lottery")
            yield return ViewOnlyCard();
        else
            Leave();
    }

    /// <summary>The first card of a run has nothing behind which its picture could load.</summary>
    IEnumerator SetRewardCard(RewardedCard card)
    {
        _state = SeqState.Loading;
        // The icon appears only if the picture isn't there yet.
        SequenceManager.ShowProgressIcon(!card.IsTextureReady);
        yield return Wait.For(() => card.IsTextureReady && IsAlchemyEventReady);
        SequenceManager.ShowProgressIcon(false);
        _shine.Active = true;
    }

    RewardedCard SetCard()
    {
        _nullReward.Active = true;
        // The index must be below the batch's count. It is advanced near the end of this method,
        // so everything before that, including the choice of opening, reads it as this card's own
        // position.
        var info = _batch[_currentCardIndex];
        var isNewcomer = info.is_new || info.drama is not null;
        // One panel serves all newcomers of the batch and is filled again for each.
        if (isNewcomer && !_panelNewCommer)
            _panelNewCommer = Resources.Instantiate<PanelNewCommer>("2D/Prefab/Reward/Panel_NewCommer", _nullNewCommer);
        var playsDrama = isNewcomer && _panelNewCommer!.InitPanel(info);
        _gachaEffectType = GetGachaEffectType(info);
        var card = Resources.Instantiate<RewardedCard>("2D/Prefab/Reward/RewardCard", _nullCard)!;
        card.InitCard(info, IsAlchemy ? null : _nullRare, IsAlchemy ? null : _nullNextGeneration,
            isNew: isNewcomer || RewardManager.IsNewByAlreadyCardList(_currentCardIndex), playsDrama, rankUp: _gachaEffectType == GachaEffectType.Change);
        // Nobody new is skipped: a tap there goes on to them, as everywhere else.
        _skipButton.IsEnabled = _skipButton.Object.Get<Collider>()!.Enabled = !isNewcomer;
        // In a batch of three the index becomes 1, 2 and 3, so the button is visible for the first
        // two cards and hidden on the last.
        _skipButton.Object.Active = ++_currentCardIndex < _batch.Count;
        return card;
    }

    public void Reward_OnFingerTap()
    {
        if (_state == SeqState.NewCommerEvent)
            _panelNewCommer!.OnTapScreen();
        if (_state != SeqState.CardIn || !_curRewardCard)
            return;
        var card = _curRewardCard;
        // The first tap only finishes the entrance; it takes another to dismiss the card.
        if (!card.IsCardIn)
        {
            card.SkipEffect();
            return;
        }
        SequenceManager.ShowTouchPlease(false);
        // The tap is used up by the information dialog, and the card stays for the next one.
        if (card.ShowFirstInfo(_nullDialog))
            return;
        // A card with a drama isn't followed directly, since the newcomer's introduction comes in
        // between.
        var isFollowed = !card.PlayIntroDrama && _currentCardIndex < _batch.Count;
        // SetCard runs before CardMode is read, so the mode belongs to the new card and not to the
        // one leaving.
        if (isFollowed)
            (_nextRewardCard = SetCard()).SetCardReady(CardMode);
        card.DismissCard(isFollowed ? 0.15f : card.PlayIntroDrama ? 0.25f : 0.3f);
        // From here further taps are ignored, so the next card can't be prepared twice.
        _state = SeqState.CardOut;
    }

    IEnumerator Introduce()
    {
        _state = SeqState.NewCommerEvent;
        // The stage is hidden only once the screen is covered.
        yield return SequenceManager.Covered();
        _nullReward.Active = _shine.Active = false;
        yield return _panelNewCommer!.BringPanelIn();
        // A lone newcomer ends on the information screen; in a larger batch the remaining cards or
        // the list follow.
        yield return _batch.Count > 1 ? NextCard() : ViewOnlyCard();
    }

    /// <summary>To the next newcomer, or to the end.</summary>
    public void Skip()
    {
        // Skipping works only while cards are being shown, not during the opening effects, a
        // drama, a dialog or the lists.
        if (_state is not (SeqState.Loading or SeqState.RareInfo or SeqState.CardIn or SeqState.CardOut))
            return;
        Sfx.Play("SE_TOUCH");
        SequenceManager.ShowTouchPlease(false);
        SequenceManager.ShowProgressIcon(false);
        // Passes over everything but characters that are new or have a drama. With five cards, the
        // index at 1 and a new character at 3, it stops at 3; with none left it ends at 5, the
        // count.
        while (_currentCardIndex < _batch.Count && _batch[_currentCardIndex] is var card && !(IsCharacterCard(card) && (card.is_new || card.drama is not null)))
            _currentCardIndex++;
        HideRareInfo();
        // Stopped here as well because the dialog branch below doesn't go through Run.
        _showing?.Stop();
        if (_sendToPresentBox && _currentCardIndex == _batch.Count)
            ShowToPresentBoxInfo(AfterPresentBox);
        else
            Run(NextCard());
    }

    IEnumerator NextCard()
    {
        if (_currentCardIndex < _batch.Count)
        {
            _state = SeqState.FadeWait;
            // Covered before the stage is cleared, so the change of cards isn't seen.
            yield return SequenceManager.Covered(TransitionType.Fade);
            ClearStage();
            yield return ShowCards();
        }
        else if (_batch.Count > 1)
            yield return StartGetList();
        else
            Leave();
    }

    void ClearStage()
    {
        // Both cards can exist at once if a skip comes while one is leaving and the other is
        // prepared. The references are emptied so that the tap handler and the loop don't touch
        // destroyed cards.
        _curRewardCard?.DestroyCard();
        _nextRewardCard?.DestroyCard();
        _curRewardCard = _nextRewardCard = null;
        _panelNewCommer?.HideEvent();
        _nullReward.Active = _shine.Active = false;
    }

    /// <summary>
    /// Doesn't wait: the calling routine ends or has been stopped, and the flow goes on only
    /// through the callback.
    /// </summary>
    void ShowToPresentBoxInfo(Action read)
    {
        (_state, _skipButton.IsEnabled) = (SeqState.SendToPresentBox, false);
        var dialog = new ScreenDialog(this) { Holder = _nullDialog };
        dialog.Tell("因為聖靈欄位已滿，所以\n獲得的聖靈將送往禮物箱", read, PanelCommonDialog.CautionTitlePrefab);
        dialog.Create()?.SetDepth(DialogDepth);
        dialog.Create()?.SetSortOrder(DialogOrder);
    }

    /// <summary>
    /// The index stands at the end of the batch here, so NextCard goes to the list, or leaves if
    /// there was a single card.
    /// </summary>
    void AfterPresentBox() => Run(NextCard());
}
