/*
 * Walks towards the partner's foe, or the buddy's own _enemyTarget if the partner has none,
 * choosing afresh in each call so that it follows a change of foe.
 */
namespace Veylorn;

/// <summary>A tracking buddy joins its partner's fight.</summary>
public sealed class bhMoveToBuddyTarget(CharaBehavior chara) : bhBuddyWalk(chara, eBehaviorMode.MoveToBuddyTarget)
{
    /// <summary>
    /// The gap keeps it from starting and stopping by turns: at 0.7 it neither sets off nor stops.
    /// </summary>
    const float SetsOffBeyond = 0.8f, StopsWithin = 0.6f;

    CharaBehavior? Target => Partner ? PartnersFoe ?? _chara._enemyTarget : null;

    public override bool CheckEntry() => MayFollow && !_chara._isSavePlayerArea && _chara.IsBuddyMoveTarget && Target is var target && Arena.Lives(target)
        && target != _chara._nearAttackChara && _chara.WayTo(target.Position) > SetsOffBeyond && Walk();

    public override bool Execute() => MustStop || Target is not { IsDestroyed: false } target
        || ((target == _chara._nearAttackChara || _chara.MoveTo(target.Position) < StopsWithin) && Done());
}
