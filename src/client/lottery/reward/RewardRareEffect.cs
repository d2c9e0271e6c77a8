/*
 * Picks and plays the burst clip for a card's rarity, and lets a tap move a running burst on to
 * its last half second.
 */
namespace Veylorn;

/// <summary>The burst behind a card, which grows with its rarity.</summary>
public sealed class RewardRareEffect : Component
{
    public const int LeastRarity = 3;

    const float Tail = 0.5f;

    /// <summary>
    /// Indexed by rarity - LeastRarity, so the order matters and not the number in the name: rarity
    /// 5 plays "CardGet_Rare03" and 6 "CardGet_Rare02". Rarities below 3 or above 6 find no entry
    /// and play nothing.
    /// </summary>
    static readonly string[] RarityAnimationNames = ["CardGet_Rare00", "CardGet_Rare01", "CardGet_Rare03", "CardGet_Rare02"];

    [Ui] ClipPlayer _animation;

    string _animationName = "";

    public bool IsPlaying => _animation.IsPlaying();

    public void Play(int rarity)
    {
        if (RarityAnimationNames.ElementAtOrDefault(rarity - LeastRarity) is not { } name)
            return;
        Object.Active = true;
        _animation.Play(_animationName = name);
        Sfx.Play("SE_EVENT_OPEN");
    }

    public void SkipAnimation()
    {
        if (_animation[_animationName] is { IsPlaying: true } burst)
            burst.Time = Math.Max(burst.Time, burst.Length - Tail);
    }
}
