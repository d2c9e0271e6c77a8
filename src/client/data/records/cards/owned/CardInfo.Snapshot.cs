namespace Veylorn;

public sealed partial class CardInfo
{
    /// <summary>The card as it is now, with one weapon slot, or with the equipped weapon for a negative number.</summary>
    public CharaLvInfo CreateCharaLvInfo(int weaponIndex)
    {
        var info = new CharaLvInfo
        {
            lv = lv,
            maxlv = maxlv_now,
            atk = ATK,
            hp = HP,
            expRate = next_exp == 0 ? 0 : Math.Min((float)disp_exp / next_exp, 1),
        };
        info.CopyWeapon(this, weaponIndex);
        return info;
    }
}
