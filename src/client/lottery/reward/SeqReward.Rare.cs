/*
 * Decides which message announces a card and plays it before the card comes in. SetCard asks
 * GetGachaEffectType for the opening and stores it in _gachaEffectType; ShowRareInfo then shows
 * the message and times the voice, and CardMode turns the same value into the card's animation.
 * For an alchemy, LoadAlchemyEvent fetches the picture and voice beforehand, and the first card
 * waits until they are over.
 */
using System.Numerics;

namespace Veylorn;

// Who speaks up before a rare card.
public sealed partial class SeqReward
{
    public enum GachaEffectType { None, Tofla, Aldra, Both, Regend, Change, AlchemyChara }

    /// <summary>
    /// Seconds from the appearance of the message. Whichever voice speaks, the card follows at 0.7:
    /// Tofla's waits 0.33 and then 0.37, Aldra's 0.5 and then 0.2.
    /// </summary>
    const float ToflaVoiceAt = 0.33f, AldraVoiceAt = 0.5f, CardAt = 0.7f;

    /// <summary>The opening of the card that was prepared last.</summary>
    GachaEffectType _gachaEffectType;

    /// <summary>The host of an alchemy event speaks once in a batch.</summary>
    bool _alchemyRareEffect;

    AssetWait<Texture>? _rareCharaTexture;
    AssetWait<AudioClip>? _rareCharaVoice;

    /// <summary>
    /// An asset that was never requested is null and counts as ready, so draws and ordinary
    /// alchemies don't wait here.
    /// </summary>
    bool IsAlchemyEventReady => _rareCharaTexture?.IsOver != false && _rareCharaVoice?.IsOver != false;

    RewardedCard.AnimMode CardMode => _gachaEffectType switch
    {
        GachaEffectType.Regend => RewardedCard.AnimMode.Regend,
        GachaEffectType.Change => RewardedCard.AnimMode.Change,
        _ => RewardedCard.AnimMode.Normal,
    };

    void LoadAlchemyEvent()
    {
        var alchemy = DataManager.alchemyEvent;
        if (!alchemy.IsEventRare())
            return;
        // Each file is requested only if the server has it. Without the picture there is no
        // announcement, since GetGachaEffectType needs _rareCharaTexture; without the voice the
        // message is silent.
        var (folder, picture) = (alchemy.GetAlchemyBundlePath(isLong: false), alchemy.GetEventRareTextureName());
        if (picture.Length > 0 && DataManager.file.isServerFileExists(folder, picture))
            _rareCharaTexture = new(folder, picture);
        if (alchemy.GetEventRareVoiceName() is { Length: > 0 } voice && DataManager.file.isServerFileExists("Voice", voice))
            _rareCharaVoice = new("Voice", voice);
    }

    GachaEffectType GetGachaEffectType(ArcanaInfo card)
    {
        // A recommended card ignores its rarity: rolls 0 to 39 give Regend, the rest Aldra.
        // Otherwise the roll splits by rarity: 6 gives Tofla below 25, Aldra up to 74 and Both
        // from 75; 5 gives Tofla below 50, else Aldra; 4 gives Tofla from 50, else nothing.
        if (IsLottery)
            return IsCharacterCard(card) ? DrawOpening(card.rarity, DataManager.gacha.IsRecommend(card.ID), Rng.Range(0, 100)) : GachaEffectType.None;
        // If the event lists its rare cards, the entry at this card's index decides, and an index
        // past the end counts as no. Without a list the first card prepared gets the announcement.
        if (!IsAlchemy || _alchemyRareEffect || _rareCharaTexture is null
            || DataManager.alchemyEvent.GetEventRare() is { } rares && !rares.ElementAtOrDefault(_currentCardIndex))
            return GachaEffectType.None;
        _alchemyRareEffect = true;
        return GachaEffectType.AlchemyChara;
    }

    /// <param name="roll">From 0 to 99.</param>
    public static GachaEffectType DrawOpening(int rarity, bool isLegend, int roll) => (rarity, roll) switch
    {
        _ when isLegend => roll < 40 ? GachaEffectType.Regend : GachaEffectType.Aldra,
        (6, < 25) or (5, < 50) or (4, >= 50) => GachaEffectType.Tofla,
        (6, >= 75) => GachaEffectType.Both,
        (5 or 6, _) => GachaEffectType.Aldra,
        _ => GachaEffectType.None,
    };

    /// <summary>The message stays while the card comes in.</summary>
    IEnumerator ShowRareInfo()
    {
        var opening = _gachaEffectType;
        if (opening is GachaEffectType.None or GachaEffectType.Change)
            yield break;
        _state = SeqState.RareInfo;
        var isMascots = opening is GachaEffectType.Tofla or GachaEffectType.Regend;
        // Both creates the two panels, this one and the next, but it isn't counted as isMascots,
        // so it takes Aldra's voice and timing.
        if (isMascots || opening == GachaEffectType.Both)
            Resources.Instantiate<ClipPlayer>("2D/Prefab/Lottery/Panel_GachaMessage_Tofla", _nullRareInfo);
        if (!isMascots && Resources.Instantiate<PanelGachaMessage>("2D/Prefab/Lottery/Panel_GachaMessage_Aldra", _nullRareInfo) is { } message)
        {
            if (opening == GachaEffectType.AlchemyChara)
                message.Initialize(PanelGachaMessage.Mode.Alchemy, _rareCharaTexture?.Asset, DataManager.alchemyEvent.GetEventRareCommentContents());
            message.AnimationPlay();
        }
        var voiceAt = isMascots ? ToflaVoiceAt : AldraVoiceAt;
        yield return Wait.Seconds(voiceAt);
        if (opening != GachaEffectType.AlchemyChara)
            Sfx.Play(isMascots ? "VOICE_TOFLA_01" : "VOICE_ALDRA_01");
        else if (_rareCharaVoice?.Asset is { } voice)
            SoundManager.GetSePlayer().PlayVoice(voice, voice.Name, Vector3.Zero, 1, 1);
        yield return Wait.Seconds(CardAt - voiceAt);
    }

    void HideRareInfo()
    {
        foreach (var message in _nullRareInfo.Children)
            message.Destroy();
    }
}
