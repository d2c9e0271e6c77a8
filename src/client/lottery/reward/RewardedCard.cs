/*
 * Takes one won card from its entrance to its removal. InitCard fills it and creates its optional
 * effects, SetCardReady may pose it in waiting, and BringCardIn starts the arrival clip. From then
 * on _animState names the phase and _counter holds the seconds left in it, counted down in
 * OnFrame. The caller watches IsCardIn, may call SkipEffect or ShowFirstInfo, then calls
 * DismissCard, waits for IsCardOut and ends with DestroyCard.
 */
namespace Veylorn;

/// <summary>A new card as it flies in, turns over and leaves. Its clips call the sounds and the bursts.</summary>
public sealed class RewardedCard : Component
{
    public enum AnimState { In, Out, Info, Max }
    /// <summary>
    /// The values index Arrivals, so both must keep the same order.
    /// </summary>
    public enum AnimMode { Normal, Regend, Change }

    const string RegendCharaBundlePath = "Trimmed_Whole", RegendCharaBundleName = "cha_2d_whole_07017";

    /// <summary>A card that waits behind another has already flown in.</summary>
    const float ReadyTime = 0.33f;

    /// <summary>The long arrivals can't be skipped at once, and count as over before their afterglow is.</summary>
    const float LongLock = 2, LongAfterglow = 1.8f;

    /// <summary>For each mode: its clip, the moment just before the card turns, and its sound.</summary>
    static readonly (string Clip, float Turn, string Sound)[] Arrivals =
    [
        ("CardGet01_In", 0.5f, ""), ("CardGet01_In01", 5.8f, "SE_GACHA_LEGEND_01"), ("CardGet01_In02", 7.3f, "SE_GACHA_LEGEND_02"),
    ];

    static readonly Dictionary<CardType, (USER_FLAGS Flag, eFirstDescID Text)> FirstInfos = new()
    {
        [CardType.WeaponEvolve] = (USER_FLAGS.READ_WEAPON_EVOLVE, eFirstDescID.WEAPON_EVOLVE),
        [CardType.WeaponReinforce] = (USER_FLAGS.READ_WEAPON_REINFORCE, eFirstDescID.WEAPON_REINFORCE),
        [CardType.CharaLimitBreak] = (USER_FLAGS.READ_LIMIT_BREAK_CARD, eFirstDescID.LIMIT_BREAK_CARD),
    };

    [Ui] Picture _charaCard, _cardBack, _cardFrame, _regendChara;
    [Ui] Label _txtName, _txtRarity, _txtAtk, _txtHP;
    [Ui] SceneObject _newIcon, _nullStatus;
    [Ui] ClipPlayer _effectAnim;

    readonly CardResource _cardResource = new();

    ArcanaInfo _cardInfo;
    RewardRareEffect? _rareEffect;
    NextGeneration? _nextGenerationEffect;
    AnimState _animState = AnimState.Max;
    AnimMode _mode;
    /// <summary>
    /// _animStartTime stays 0 unless SetCardReady has posed the card; _counter may run below zero,
    /// which still means over.
    /// </summary>
    float _animStartTime, _counter;
    bool _isExplained;

    public bool PlayIntroDrama { get; private set; }
    public bool IsTextureReady { get; private set; }

    /// <summary>
    /// A card without a burst or band counts as if that effect had finished, since null is not
    /// true.
    /// </summary>
    public bool IsCardIn => _animState == AnimState.In && _counter <= 0 && _rareEffect?.IsPlaying != true && _nextGenerationEffect?.IsPlaying != true;
    public bool IsCardOut => _animState == AnimState.Out && _counter <= 0;

    /// <param name="rareParent">Null for a card without a burst.</param>
    /// <param name="rankUp">It pretends to be more common at first.</param>
    public void InitCard(ArcanaInfo card, SceneObject? rareParent, SceneObject? nextGenerationParent, bool isNew, bool playIntroDrama, bool rankUp)
    {
        // Null for anything but a character. That hides the figures and the intro drama, and also
        // rules out the next-generation band.
        var chara = card.type == CardType.Chara ? DataManager.chara.get(card.ID) : null;
        (_cardInfo, PlayIntroDrama, _newIcon.Active, _nullStatus.Active) = (card, playIntroDrama && chara is not null, isNew, chara is not null);
        (_txtName.Text, _txtRarity.Text, _txtAtk.Text, _txtHP.Text) = (card.GetArcanaName(), new('★', Math.Max(card.rarity, 0)), $"{chara?.iniap}", $"{chara?.inihp}");
        // The name of a card without figures takes their place.
        if (chara is null)
            (_txtName.Object.LocalY, _txtRarity.Object.LocalY) = (_nullStatus.LocalY, _txtName.Object.LocalY);
        // Only the back and frame pretend: a card of rarity 5 begins as 3, one of rarity 2 as 1.
        // SetArcanaBackRankup puts the real ones in place.
        SetRarity(rankUp ? Math.Max(card.rarity - 2, 1) : card.rarity);
        if (rareParent && card.rarity >= RewardRareEffect.LeastRarity)
            _rareEffect = Resources.Instantiate<RewardRareEffect>("2D/Prefab/Reward/Panel_Rare", rareParent);
        if (nextGenerationParent && chara?.denju_from > 0)
            _nextGenerationEffect = Resources.Instantiate<NextGeneration>("2D/Prefab/Reward/NextGenelation", nextGenerationParent);
        // New effects stay hidden until their own play methods activate them.
        HideEffects();
        _effectAnim.Sample(Arrivals[0].Clip, 0);
        _cardResource.SetOrLoad(_charaCard, CharaPicture.Card(card.ID), () => IsTextureReady = true);
    }

    void SetRarity(int rarity)
    {
        var index = CardInfo.GetRarityIndex(rarity);
        _cardBack.Texture = Resources.Load<Texture>($"2D/Texture/Card/card_reverse_v00_{index:D2}");
        _cardFrame.Texture = Resources.Load<Texture>($"2D/Texture/Card/card_base_v00_{index:D2}");
    }

    /// <summary>
    /// Also notes the time, so that BringCardIn goes on from this pose instead of flying the card
    /// in again.
    /// </summary>
    public void SetCardReady(AnimMode mode) => _effectAnim.Sample(Arrivals[(int)mode].Clip, _animStartTime = ReadyTime);

    public void BringCardIn(AnimMode mode)
    {
        // The other two modes show an extra figure. If its picture can't be loaded, that is logged
        // and the arrival plays on.
        if (mode != AnimMode.Normal && !_regendChara.LoadTextureFromBundle(RegendCharaBundlePath, RegendCharaBundleName, Object))
            DebugUtils.LogError($"RewardedCard::BringCardIn bundle is not found. [{RegendCharaBundlePath}/{RegendCharaBundleName}]");
        var arrival = _effectAnim[Arrivals[(int)mode].Clip]!;
        _effectAnim.Play(arrival.Name);
        (_mode, _animState, arrival.Time) = (mode, AnimState.In, _animStartTime);
        // A normal card counts as in after 1 second, or 0.67 if it was posed ready. A long clip of
        // 10 seconds counts as in after 8.2.
        _counter = (mode == AnimMode.Normal ? 1 : arrival.Length - LongAfterglow) - _animStartTime;
    }

    public void SkipEffect()
    {
        if (_animState != AnimState.In)
            return;
        var (clip, turn, sound) = Arrivals[(int)_mode];
        // Once the card has turned, only the effects are left to shorten. Before that, the clip
        // itself jumps to the turn.
        if (_effectAnim[clip] is not { IsPlaying: true } arrival || arrival.Time >= turn)
        {
            _rareEffect?.SkipAnimation();
            _nextGenerationEffect?.SkipAnimation();
        }
        else if (_mode == AnimMode.Normal || arrival.Time > LongLock)
        {
            // The wait shrinks by the time skipped: a normal card tapped at 0.2 loses 0.3 seconds,
            // so 0.8 left become 0.5.
            _counter -= turn - arrival.Time;
            arrival.Time = turn;
            SoundManager.GetSePlayer().Stop(sound);
            // Sets the real back and frame directly, so that the turn doesn't depend on a clip
            // event the jump may pass over.
            SetArcanaBackRankup();
        }
    }

    /// <summary>Explains its kind of card to a player who has never seen one.</summary>
    public bool ShowFirstInfo(SceneObject parent)
    {
        // _isExplained stops a second showing for this card, whatever the player's flag says by
        // then.
        if (_isExplained || !FirstInfos.TryGetValue(_cardInfo.type, out var info) || DataManager.user.player!.CheckClientFlag((int)info.Flag))
            return false;
        (_animState, _isExplained) = (AnimState.Info, true);
        // While the text is open the state is Info, so IsCardIn is false and SkipEffect does
        // nothing. Closing it returns the card to In.
        FirstDesc.ShowFirstDesc(() =>
        {
            _animState = AnimState.In;
            SequenceManager.ShowTouchPlease(this);
        }, info.Text, parent, resetPosition: true);
        return true;
    }

    /// <param name="wait">Seconds until the next thing may happen.</param>
    public void DismissCard(float wait)
    {
        // IsCardOut follows the wait passed in, not the length of this clip.
        _effectAnim.Play("CardGet01_Out");
        HideEffects();
        (_animState, _counter) = (AnimState.Out, wait);
    }

    void HideEffects()
    {
        _rareEffect?.Object.Active = false;
        _nextGenerationEffect?.Object.Active = false;
    }

    public void DestroyCard()
    {
        // The effects hang under parents of their own, so destroying the card would leave them
        // behind.
        _rareEffect?.Object.Destroy();
        _nextGenerationEffect?.Object.Destroy();
        // A batch may hold a hundred of these large pictures.
        _cardResource.Release();
        Object.Destroy();
    }

    public void PlaySE() => Sfx.Play("SE_CHARA_GET_01");
    public void OnAnimationPlaySe() => Sfx.Play(Arrivals[(int)_mode].Sound);
    public void SetArcanaBackRankup() => SetRarity(_cardInfo.rarity);
    public void SetRarityEffect() => _rareEffect?.Play(_cardInfo.rarity);
    public void SetNextGenerationEffect() => _nextGenerationEffect?.PlayAnimation();

    protected override void OnFrame() => _counter -= Time.Delta;
}
