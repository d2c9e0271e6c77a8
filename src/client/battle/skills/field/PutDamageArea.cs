namespace Veylorn;

/// <summary>Holds a damage area that doesn't go with its maker, so that the maker's next one can replace it.</summary>
public sealed class PutDamageArea : PutMapWeapon
{
    public void initialize(CharaBehavior putChara) => initialize(putChara, PUT_CATEGORY.DAMAGE_AREA);
}
