/*
 * A unit at leisure that is not yet jumping hops when a bullet is noted closer than 3; at exactly
 * 3 it stays.
 */
namespace Veylorn;

/// <summary>Hops over a bullet that comes near.</summary>
public sealed class bhJumpSkip(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.JumpSkip)
{
    const float Near = 3;

    public override bool CheckEntry()
    {
        if (!IsAtLeisure || _chara.isJump || !_chara._bNearBullet || _chara._fNearBulletLen >= Near)
            return false;
        _chara.setJump(0.55f, 1.5f);
        return true;
    }
}
