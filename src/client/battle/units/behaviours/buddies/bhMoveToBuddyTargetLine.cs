using System.Numerics;

namespace Veylorn;

/// <summary>A supporting buddy takes the lane of its partner's foe, without leaving the party's half.</summary>
public sealed class bhMoveToBuddyTargetLine(CharaBehavior chara) : bhBuddyWalk(chara, eBehaviorMode.MoveToBuddyTargetLine)
{
    public override bool CheckEntry() => MayFollow && PartnersFoe is { IsAlive: true } foe
        && Vector3.Distance(Position, _chara.ClampBuddyPos(foe.Position)) > (foe._param.bodyRadius + Partner!._param.bodyRadius) * 0.6f && Walk();

    public override bool Execute() => MustStop || PartnersFoe is not { } foe || (Step(_chara.ClampBuddyPos(foe.Position)) && Done());
}
