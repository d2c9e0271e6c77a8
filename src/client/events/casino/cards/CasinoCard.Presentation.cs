/*
 * Plays a prize card's entry, glow and exit on top of the card's own flip state. A caller may pose
 * the card with SetCardReady, then calls BringCardIn and polls IsCardIn, and later calls
 * DismissCard and polls IsCardOut. Both polls compare the clock with _busyUntil, which each start
 * sets anew.
 */
namespace Veylorn;

// A card that flies in as a prize, with a glow for the rarer ones. Its caller asks each frame how far it is.
public sealed partial class CasinoCard
{
    const string InClip = "CardGet01_In", OutClip = "CardGet01_Out";
    const float ReadyTime = 0.33f, SkipTime = 0.5f;

    static readonly string[] RarityClips = ["", "", "", "CardGet_Rare00", "CardGet_Rare01", "CardGet_Rare03", "CardGet_Rare02"];

    [Ui] ClipPlayer _animation, _rarityEffect;

    float _startTime;
    double _busyUntil;

    public bool IsAnimEnd() => !_animation.IsPlaying();
    public bool IsCardIn() => _state == AnimState.In && Time.Now >= _busyUntil && !_rarityEffect.IsPlaying();
    public bool IsCardOut() => _state == AnimState.Out && Time.Now >= _busyUntil;
    public void PlaySE() => Sfx.Play("SE_CHARA_GET_01");

    public void SetCardReady()
    {
        EnableCard(true);
        // Also notes the time, so that BringCardIn goes on from this pose.
        _animation.Sample(InClip, _startTime = ReadyTime);
    }

    public void BringCardIn()
    {
        EnableCard(true);
        // Both tweens jump to their ends, back narrowed and face wide, so the card comes in face
        // up without a flip.
        _backTween.Rest(atEnd: true);
        _faceTween.Rest(atEnd: true);
        // The clip restarts and then skips to _startTime. After SetCardReady the card is busy for
        // 1 - 0.33 = 0.67 seconds, and without it for 1.
        _animation.Restart(InClip);
        (_animation[InClip]!.Time, _state, _busyUntil) = (_startTime, AnimState.In, Time.Now + 1 - _startTime);
    }

    public void DismissCard(float waitTime)
    {
        _animation.Restart(OutClip);
        (_rarityEffect.Object.Active, _state, _busyUntil) = (false, AnimState.Out, Time.Now + waitTime);
    }

    public void SetRarityEffect()
    {
        // Rarities 3 to 6 have a glow; lower ones and those outside the table do nothing.
        if (RarityClips.ElementAtOrDefault(_rarity) is not { Length: > 0 } clip)
            return;
        _rarityEffect.Object.Active = true;
        _rarityEffect.Restart(clip);
        Sfx.Play("SE_EVENT_OPEN");
    }

    public void SkipEffect()
    {
        if (_state != AnimState.In)
            return;
        // One call skips one thing: the entry first, and the glow when the entry is past 0.5
        // seconds. Math.Max keeps a glow that is nearly over from jumping back.
        if (_animation[InClip] is { IsPlaying: true, Time: < SkipTime } coming)
            coming.Time = SkipTime;
        else if (_rarityEffect.States.FirstOrDefault(state => state.IsPlaying) is { } glow)
            glow.Time = Math.Max(glow.Time, glow.Length - SkipTime);
    }

    public void DestroyCard()
    {
        EnableCard(false);
        _cardTexture.ShowBuiltIn(null);
        AssetBundleManager.Get().ReleaseObject(typeof(Texture), CharaPicture.Card(_charaId));
    }
}
