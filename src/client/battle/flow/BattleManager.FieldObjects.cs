/*
 * Keeps a list for each kind of thing that skills put on the field, so that other code can look
 * them up and the battle can clear them together. The add methods enter a thing; the delete and
 * remove methods that take the thing itself just strike it off, while those that take a unit also
 * destroy it. forceClearWall destroys all that is listed and empties the gauges' pending displays.
 * resultClear does the same after removing line effects, and then ends the drama chain and the
 * units' funnels.
 */
namespace Veylorn;

// What skills have put down on the field; a continue and the battle's end clear it all away.
public sealed partial class BattleManager
{
    readonly List<SceneObject> _arrayWallTransform = [];
    readonly List<BombThrowCtrl> _arrayBombTransform = [];
    readonly List<CoveringFirePoint> _arrayFirePointTransform = [];
    readonly List<EchoArea> _arrayEchoAreaTransform = [];
    readonly List<Bullet> _arrayBulletTransform = [];
    readonly List<PutMapWeapon> _arrayPutMapWeaponTransform = [];
    readonly List<BtEffect_makeArea> _arrayMakeArea = [];

    public List<SceneObject> getWallTransform() => _arrayWallTransform;
    public void addWallTransform(SceneObject wall) => _arrayWallTransform.Add(wall);
    public void deleteWallTransform(SceneObject wall) => _arrayWallTransform.Remove(wall);

    public List<BombThrowCtrl> getBombTransform() => _arrayBombTransform;
    /// <summary>
    /// Answers the bomb's index at this moment; taking out an earlier bomb moves it down.
    /// </summary>
    public int addBombTransform(BombThrowCtrl bomb) => Append(_arrayBombTransform, bomb);
    public void deleteBombTransform(BombThrowCtrl bomb) => _arrayBombTransform.Remove(bomb);

    public List<CoveringFirePoint> getFirePointTransform() => _arrayFirePointTransform;
    public int addFirePointTransform(CoveringFirePoint point) => Append(_arrayFirePointTransform, point);
    public void deleteFirePointTransform(CoveringFirePoint point) => _arrayFirePointTransform.Remove(point);

    /// <summary>Destroys the unit's newest point, or all of them.</summary>
    public void deleteFirePointTransform(CharaBehavior unit, bool bAll)
    {
        // Destroy answers false once FindLast finds no more points of the unit, which ends the
        // loop. With three points and bAll the fourth round stops it; without bAll the first round
        // does.
        while (Destroy(_arrayFirePointTransform, _arrayFirePointTransform.FindLast(point => point.attcker == unit)) && bAll)
            continue;
    }

    public List<EchoArea> getEchoAreaTransform() => _arrayEchoAreaTransform;
    public int addEchoAreaTransform(EchoArea area) => Append(_arrayEchoAreaTransform, area);
    public void deleteEchoAreaTransform(EchoArea area) => _arrayEchoAreaTransform.Remove(area);
    /// <summary>
    /// Find takes the unit's oldest area, unlike the search for fire points, which begins at the
    /// newest.
    /// </summary>
    public void deleteEchoAreaTransform(CharaBehavior unit) => Destroy(_arrayEchoAreaTransform, _arrayEchoAreaTransform.Find(area => area.attcker == unit));

    /// <summary>
    /// Goes by index and reads Count anew each round, because a foreach would throw if an area left
    /// or joined the list during OnAttacked.
    /// </summary>
    public void notifyAttackedToEchoArea(CharaBehavior hitChara, int damage, eDamageType echoDmgType, long atkFlag)
    {
        // An echo is a hit, and may end an area.
        for (var i = 0; i < _arrayEchoAreaTransform.Count; i++)
            _arrayEchoAreaTransform[i].OnAttacked(hitChara, damage, echoDmgType, atkFlag);
    }

    public void addContRemoveBullet(Bullet bullet) => _arrayBulletTransform.Add(bullet);
    public void removeContRemoveBullet(Bullet bullet) => _arrayBulletTransform.Remove(bullet);

    public void addPutMapWeapon(PutMapWeapon weapon) => _arrayPutMapWeaponTransform.Add(weapon);
    public void removePutMapWeapon(PutMapWeapon weapon) => _arrayPutMapWeaponTransform.Remove(weapon);
    /// <summary>
    /// If the unit has put down nothing of this category, the search gives null and nothing
    /// happens.
    /// </summary>
    public void deletePutMapWeapon(CharaBehavior unit, PutMapWeapon.PUT_CATEGORY category) => Destroy(_arrayPutMapWeaponTransform, getPutMapWeapon(unit, category));

    public PutMapWeapon? getPutMapWeapon(CharaBehavior unit, PutMapWeapon.PUT_CATEGORY category) =>
        _arrayPutMapWeaponTransform.Find(weapon => weapon.putCategory == category && weapon.putChara == unit);

    public List<BtEffect_makeArea> getMakeArea() => _arrayMakeArea;
    public void addMakeArea(BtEffect_makeArea area) => _arrayMakeArea.Add(area);
    public void deleteMakeArea(BtEffect_makeArea area) => _arrayMakeArea.Remove(area);

    public void forceClearWall()
    {
        // Walls are listed as scene objects and destroyed directly; DestroyAll takes components
        // and goes through their Object.
        _arrayWallTransform.ForEach(static wall => wall.Destroy());
        _arrayWallTransform.Clear();
        DestroyAll(_arrayBombTransform);
        DestroyAll(_arrayFirePointTransform);
        DestroyAll(_arrayEchoAreaTransform);
        DestroyAll(_arrayBulletTransform);
        DestroyAll(_arrayPutMapWeaponTransform);
        // Damage numbers and mana displays still waiting in the gauges belong to the fight that is
        // being cleared, so they go as well.
        foreach (var gauge in _interfaceManager.GetParentIndicator().GetAllBelow<StatusGage>())
        {
            gauge.ClearDispQueue();
            gauge.clearTextDamage();
            gauge.endManaCycle();
        }
        DestroyAll(_arrayMakeArea);
    }

    /// <summary>Nothing may go on hurting or hanging about when the outcome is known.</summary>
    public void resultClear()
    {
        // The line effects have no list here, so the world is searched for them.
        DestroyAll(World.FindAll<BtEffect_DamageLine>());
        DestroyAll(World.FindAll<BtEffect_Line>());
        forceClearWall();
        _interfaceManager.destroyBattleDramaChain();
        Gui.StopAngerRaidResultWin();
        foreach (var unit in _aChara)
            unit.FunnelCtrlBase?.DeleteAllFunnel();
    }

    static int Append<T>(List<T> list, T item)
    {
        list.Add(item);
        return list.Count - 1;
    }

    /// <summary>
    /// True only if the thing was in the list. The object is destroyed even when it wasn't listed,
    /// and null is let pass.
    /// </summary>
    static bool Destroy<T>(List<T> list, T? thing) where T : Component
    {
        thing?.Object.Destroy();
        return thing is not null && list.Remove(thing);
    }

    static void DestroyAll<T>(List<T> things) where T : Component
    {
        // ForEach throws if the list changes while it runs, so Destroy must not strike the thing
        // off this list on the spot. The list is emptied afterwards in one go.
        things.ForEach(static thing => thing.Object.Destroy());
        things.Clear();
    }
}
