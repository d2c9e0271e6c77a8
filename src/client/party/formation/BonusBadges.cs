/*
 * Shows which supporter bonuses apply to a pair, one badge at a time. Show collects the applying
 * badges, and OnFrame derives the visible one and its height from the clock alone, so no timer is
 * stored.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Says why a supporter gives more: the same home, a taught skill, a bond across worlds. Several take turns in one place.</summary>
public sealed class BonusBadges : Component
{
    const float StandSeconds = 1, FlipSeconds = 0.15f, TurnSeconds = StandSeconds + 2 * FlipSeconds;

    [Ui] SceneObject _nullHomeBonus, _nullDenjuBonus, _nullCWBonus;

    readonly List<SceneObject> _applying = [];

    public bool IsAny => _applying.Count > 0;

    public void Show(charaParameter? member, charaParameter? supporter)
    {
        _applying.Clear();
        Note(_nullHomeBonus, IsHomeBounsAvailable(member, supporter));
        Note(_nullDenjuBonus, IsDenjuCheck(member, supporter));
        Note(_nullCWBonus, IsCWBonusCheck(member, supporter));
        // Note has just switched on each applying badge; this narrows them to one before the next
        // frame.
        OnFrame();
    }

    protected override void OnFrame()
    {
        var (turn, moment) = ((int)(Time.RealNow / TurnSeconds), (float)(Time.RealNow % TurnSeconds));
        // A turn lasts 1.3 seconds. At 0.075 the height is 0.075 / 0.15 = 0.5, likewise at 1.225,
        // and it is full in between. The lower bound keeps the scale above zero, and a lone badge
        // does not flip.
        var height = _applying.Count == 1 ? 1 : Math.Clamp(Math.Min(moment, TurnSeconds - moment) / FlipSeconds, 0.01f, 1);
        for (var i = 0; i < _applying.Count; i++)
            (_applying[i].Active, _applying[i].LocalScale) = (i == turn % _applying.Count, new(1, height, 1));
    }

    void Note(SceneObject badge, bool applies)
    {
        badge.Active = applies;
        if (applies)
            _applying.Add(badge);
    }
}
