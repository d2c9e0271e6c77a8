/*
 * Leads the drones of one unit, kept in one list for those that wait and one for those that
 * attack. Each step OnStep first drops drones that are gone; while the owner and the attacker live
 * and drones are left, the subclass does the real work in Lead. Otherwise the controller removes
 * its drones, detaches from the owner and vanishes. Call initialize and addFunnel before the first
 * step, since by default a controller without drones ends itself.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Leads a unit's drones. It ends with its last drone, or with the unit.</summary>
public abstract class FunnelBulletCtrlBase : Component
{
    public enum FIND_TYPE
    {
        /// <summary>Those ahead in the owner's lane.</summary>
        LINE,
        TARGET_TYPE,
        TARGET_TYPE_ONE,
    }

    protected readonly List<FunnelBullet> _waitFunnelList = [], _attackFunnelList = [];
    protected CharaBehavior _parentChara;
    protected float _waitTime = 1;

    /// <summary>Radians by which their circle is turned.</summary>
    protected float _rotationOffset;

    readonly List<CharaBehavior> _targetBufferList = new(8);
    readonly List<NearEnemy> _inLane = [];
    CharaBehavior _attackerChara;

    public int skillid { get; set; }
    public float speedRate { get; set; } = 1;

    /// <summary>Seconds between two sorties.</summary>
    public float interval { get; set; } = 1;
    public TARGET_TYPE targetType { get; set; } = TARGET_TYPE.oDISTANCE_LOW;
    public FIND_TYPE findType { get; set; } = FIND_TYPE.TARGET_TYPE_ONE;

    /// <summary>When not 0, only units with one of these statuses are attacked.</summary>
    public long findAttackFlag { get; set; }

    public int funnelNum => _waitFunnelList.Count + _attackFunnelList.Count;

    protected virtual bool IsEmpty => funnelNum == 0;

    public void initialize(CharaBehavior parent, CharaBehavior attacker) => (_parentChara, _attackerChara) = (parent, attacker);

    /// <summary>
    /// The drone gets the speedRate of this moment; setting the property later doesn't by itself
    /// change drones that were already added.
    /// </summary>
    public virtual void addFunnel(FunnelBullet bit)
    {
        (bit.Flock, bit.speedRate) = (this, speedRate);
        _waitFunnelList.Add(bit);
        Purge();
    }

    public virtual void DeleteAllFunnel()
    {
        Delete(_waitFunnelList);
        Delete(_attackFunnelList);
    }

    /// <summary>
    /// ForEach throws when its list changes during the loop, so a drone's Remove must not take it
    /// out of this list; Clear does that afterwards.
    /// </summary>
    protected static void Delete(List<FunnelBullet> drones)
    {
        drones.ForEach(static drone => drone.Remove());
        drones.Clear();
    }

    protected static bool IsGone(FunnelBullet drone) => !drone || !drone.Enabled;

    internal virtual void Purge()
    {
        _waitFunnelList.RemoveAll(IsGone);
        _attackFunnelList.RemoveAll(IsGone);
    }

    protected abstract void Lead();

    protected sealed override void OnStep()
    {
        Purge();
        if (Arena.Lives(_parentChara) && Arena.Lives(_attackerChara) && !IsEmpty)
        {
            Lead();
            return;
        }
        DeleteAllFunnel();
        // The owner's reference is cleared only while it still points here, so a controller that
        // has taken this one's place stays attached.
        if (ReferenceEquals(_parentChara?.FunnelCtrlBase, this))
            _parentChara.FunnelCtrlBase = null;
        this.Vanish();
    }

    /// <summary>
    /// The result is the shared buffer, valid only until the next call, which clears it; copy it to
    /// keep it. Without a Battle it comes back empty.
    /// </summary>
    protected List<CharaBehavior> FindTargets()
    {
        var (found, owner) = (_targetBufferList, _parentChara);
        found.Clear();
        _inLane.Clear();
        if (findType == FIND_TYPE.LINE)
            foreach (var (unit, _) in Battle?.FindLine(_inLane, owner, owner.OtherSide, Constants.FIND_LINE, checkRight: !owner.IsPlayer, checkLeft: owner.IsPlayer) ?? _inLane)
                found.Add(unit);
        else if (findType is FIND_TYPE.TARGET_TYPE or FIND_TYPE.TARGET_TYPE_ONE)
            Battle?.GetMemberList(found, owner._type, targetType, owner, owner, out _, onlyInGround: true);
        BtlCharaUtil.CheckStatusFlag(found, findAttackFlag);
        // The cut comes after the status filter. If only the second and third of three units pass
        // the filter, the second is kept; cutting first would leave nobody.
        if (findType == FIND_TYPE.TARGET_TYPE_ONE && found.Count > 1)
            found.RemoveRange(1, found.Count - 1);
        return found;
    }

    /// <summary>Where a waiting drone belongs on a circle around the owner.</summary>
    protected Vector3 PlaceOf(int index, float radius) => _parentChara.Position + Around(MathF.Tau * index / _waitFunnelList.Count + _rotationOffset) * radius;

    /// <summary>
    /// A flat vector of length 1: 0 radians is +X, a quarter turn is +Z. With four waiting drones
    /// and no offset, PlaceOf puts index 1 at +Z of the owner.
    /// </summary>
    protected static Vector3 Around(float radians) => new(MathF.Cos(radians), 0, MathF.Sin(radians));
}
