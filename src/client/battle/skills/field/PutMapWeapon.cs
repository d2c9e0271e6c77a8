namespace Veylorn;

/// <summary>Something that a unit has left on the field, and that the battle can find by the unit and its category.</summary>
public abstract class PutMapWeapon : Component
{
    public enum PUT_CATEGORY { INTARVAL_FALL, DAMAGE_AREA, HEAL_AREA, NONE }

    public CharaBehavior? putChara { get; private set; }
    public PUT_CATEGORY putCategory { get; private set; } = PUT_CATEGORY.NONE;

    protected void initialize(CharaBehavior unit, PUT_CATEGORY cate)
    {
        (putChara, putCategory) = (unit, cate);
        SkillScene.Battle?.addPutMapWeapon(this);
    }

    protected override void OnDestroy() => SkillScene.Battle?.removePutMapWeapon(this);
}
