/*
 * Keeps four kinds of things that skills attach to a unit, each with its own state. Finger
 * listeners and step callbacks sit in lists that chara_OnFingerDown, chara_OnFingerUp and
 * callRSFunc run through. Lasers are collected by addBulletSpiralLaser, and
 * updateBulletSpiralLasering ends the pose once the list has run empty. Rings and drones are taken
 * from BattleEffectManager and held in one field each, so an existing ring blocks a new one, while
 * new drones replace the old unless the same skill asks again.
 */
using System.Numerics;

namespace Veylorn;

// What running skills leave with the unit: listeners for the player's finger, strikes on the move, lasers, rings and drones.
public sealed partial class CharaBehavior
{
    /// <summary>
    /// Entries are record structs and compare by value, so a delete call finds its entry by
    /// building an equal one from the same callback and type.
    /// </summary>
    readonly List<TouchPanelCallbackData> listener_OnFingerDown = [], listener_OnFingerUp = [];
    readonly List<RS_FUNC_CLASS> _rsFunkEvent = [];
    readonly List<Held<BulletSpiralLaser>> _myLaserList = [];
    bool _isLaser;

    public void addListenerDown(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) => Listen(listener_OnFingerDown, new(type, listener));
    public void addListenerUp(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) => Listen(listener_OnFingerUp, new(type, listener));
    public void deleteListenerDown(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) => listener_OnFingerDown.Remove(new(type, listener));
    public void deleteListenerUp(CharaBehaviorTouchPanelCallback listener, eTouchPanelCallbackType type) => listener_OnFingerUp.Remove(new(type, listener));

    /// <param name="type">Null for those of every type.</param>
    public void deleteAllListener(eTouchPanelCallbackType? type = null)
    {
        // With a null type each entry is compared with its own type, which always matches, so the
        // list is emptied.
        listener_OnFingerDown.RemoveAll(entry => entry._type == (type ?? entry._type));
        listener_OnFingerUp.RemoveAll(entry => entry._type == (type ?? entry._type));
    }

    /// <returns>False: a listener never takes the touch away from the field.</returns>
    public bool chara_OnFingerDown(CharaBehavior? targetChara, Ray ray) => Tell(listener_OnFingerDown, targetChara, ray);
    public bool chara_OnFingerUp(CharaBehavior? targetChara, Ray ray) => Tell(listener_OnFingerUp, targetChara, ray);

    /// <summary>Has it called in every step of the skill; one for each kind of skill.</summary>
    public void addRSFunc(RS_FUNC_EVENT rs, SKILL_TYPE type, int id)
    {
        // Dropping the earlier entry of this type first is what keeps the list to one callback for
        // each kind.
        removeRSFunc(type);
        _rsFunkEvent.Add(new(rs, type, id));
    }

    public void removeRSFunc(SKILL_TYPE type) => _rsFunkEvent.RemoveAll(entry => entry._type == type);
    public void clearRSFunc() => _rsFunkEvent.Clear();

    public void callRSFunc()
    {
        // An index is used because a callback may add or remove entries while it runs, and a
        // foreach over the list would throw then. The callbacks' results are ignored.
        for (var i = 0; i < _rsFunkEvent.Count; i++)
            _rsFunkEvent[i]._func();
    }

    /// <summary>
    /// The invincibility flag is that of the laser added last, even if earlier ones are still
    /// firing.
    /// </summary>
    public void addBulletSpiralLaser(BulletSpiralLaser laser, bool bInvincible)
    {
        (_isLaser, _isLaserSkillMotion, _isLaserInvincible) = (true, true, bInvincible);
        _myLaserList.Add(laser);
    }

    public bool isBulletSpiralLasering()
    {
        // Asking also tidies up: a laser leaves the list when its holder has no value any more or
        // when it has fired everything.
        _myLaserList.RemoveAll(static laser => laser.Value is not { BulletAllFire: false });
        return _myLaserList.Count > 0;
    }

    public void stopBulletSpiralLaser()
    {
        foreach (var laser in _myLaserList)
            laser.Value?.forceStop();
        // The list and _isLaser stay as they are, so that updateBulletSpiralLasering still notices
        // the end and finishes the motion.
        _isLaserInvincible = _isLaserSkillMotion = false;
    }

    /// <summary>A unit has one ring at most.</summary>
    public void createBitBulletCtrl(float r0, float r1, Vector2 vm, CharaBehavior attacker)
    {
        // Both ring methods test the same field, so while a ring of either sort exists the request
        // is dropped and its values are not applied.
        if (!BitBulletCtrl)
            (BitBulletCtrl = BattleEffectManager.TakeBullet<BitBulletCtrl>(nameof(BitBulletCtrl))).initialize(this, attacker, vm, r0, r1, 180);
    }

    public void createBitBulletCtrl2(float rotRadius, float deltaRotValue, float lifeTime, CharaBehavior attacker)
    {
        if (!BitBulletCtrl)
            (BitBulletCtrl = BattleEffectManager.TakeBullet<BitBulletCtrl>(nameof(BitBulletCtrl))).initialize(this, attacker, rotRadius, deltaRotValue, lifeTime);
    }

    /// <summary>The same skill adds to its drones; another one's go.</summary>
    public FunnelBulletCtrl createFunnelCtrl(CharaBehavior attacker, int skillId)
    {
        // When the controller is reused it is not initialized again, so the attacker passed in has
        // no effect. A destroyed controller or another skill id leads to a new one.
        if (FunnelCtrlBase is FunnelBulletCtrl { IsDestroyed: false } same && same.skillid == skillId)
            return same;
        var drones = ReplaceDrones<FunnelBulletCtrl>("FunnnelCtrl", attacker);
        drones.skillid = skillId;
        return drones;
    }

    public FunnelBulletCtrl2 createFunnelCtrl2(CharaBehavior attacker) => ReplaceDrones<FunnelBulletCtrl2>("FunnnelCtrl2", attacker);

    static void Listen(List<TouchPanelCallbackData> listeners, TouchPanelCallbackData entry)
    {
        if (!listeners.Contains(entry))
            listeners.Add(entry);
    }

    /// <summary>
    /// Dividing the origin's height by the fall of the ray gives the point on the ground, y = 0:
    /// from height 10 with a direction of -0.5 that is 20 along the ray. A level ray has no such
    /// point.
    /// </summary>
    static bool Tell(List<TouchPanelCallbackData> listeners, CharaBehavior? touched, Ray ray)
    {
        // A listener may take itself off the list.
        foreach (var (type, callback) in listeners.ToArray())
            callback(type, touched, ray.At(-ray.Origin.Y / ray.Direction.Y));
        return false;
    }

    T ReplaceDrones<T>(string name, CharaBehavior attacker) where T : FunnelBulletCtrlBase, new()
    {
        if (FunnelCtrlBase is { IsDestroyed: false } old)
        {
            // The drones are deleted while their controller still exists; after that the
            // controller itself goes back for reuse.
            old.DeleteAllFunnel();
            old.Object.RecycleNow();
        }
        var drones = BattleEffectManager.TakeBullet<T>(name);
        FunnelCtrlBase = drones;
        drones.initialize(this, attacker);
        return drones;
    }

    /// <summary>When the last laser has fired out, the unit gives up the pose that it has held.</summary>
    void updateBulletSpiralLasering()
    {
        // _isLaser makes the ending below run once for each series of lasers, not in every later
        // step.
        if (!_isLaser || isBulletSpiralLasering())
            return;
        _isLaser = false;
        // Read before the override is cleared, since the answer depends on it. Only a walking or
        // waiting unit restarts its state, to get its usual clip back; other states carry on
        // undisturbed.
        var wasPosing = IsOverWriteNomalMotion(_state);
        ClearNormalMotionOverWrite();
        if (wasPosing && _state is eCharaState.Walk or eCharaState.Wait)
            RestartState();
        StartSkillFinishMotion();
    }
}
