namespace Veylorn;

/// <summary>
/// One card of any kind as somebody holds it. The server's objects are mapped onto the public fields;
/// then <see cref="update"/> must run once, which takes over <see cref="id"/>, <see cref="hp"/> and
/// <see cref="atk"/> and looks the master rows up. Before an object is merged into a card that is already
/// complete, <see cref="createSaveData"/> puts the three back, so that absent keys keep their values.
/// </summary>
public sealed partial class CardInfo
{
    public const int LevelsPerLimitBreak = 5;

    public CardFlag flag;
    public CardType type;
    /// <summary>The card's place in the player's box, by which the server knows it; -1 when nobody owns it.</summary>
    public long idx;
    /// <summary>As received, 0 between fills: everyone else reads <see cref="ID"/>, <see cref="HP"/> and <see cref="ATK"/>.</summary>
    public int id, hp, atk;
    public int lv;
    public int limit_break;
    public int exp;
    /// <summary>The level gauge is filled to <c>disp_exp / next_exp</c>.</summary>
    public int disp_exp, next_exp;
    /// <summary>The item that boosts the card's experience, and the server time at which the boost ends.</summary>
    public int exp_up_id, exp_up_time;
    /// <summary>What the last growth action brought.</summary>
    public int add_exp;
    public int[]? skilllv;
    public int[]? skillid;
    /// <summary>The box index of the supporter chosen for a battle; below 1 for none.</summary>
    public long supporterIdx;
    public int currentWeapon;
    public WeaponData?[]? weaponReserve;
    public int[]? bp;
    public int weaponid;
    public int weaponlv;
    public int weaponAttack, weaponCritical, weaponGuard;
    public int skin_id;
    public int sellPrice;
    public bool is_new;
    public bool locked;
    /// <summary>Bit n is set when the player locked weapon slot n.</summary>
    public int lockedWeapon;
    public int[]? rune_list;
    /// <summary>As received; <see cref="update"/> turns it into <see cref="weaponBP"/>.</summary>
    public WeaponBP_J?[]? weapon_bp;

    int _id;

    public CardInfo()
    {
    }

    public CardInfo(int cid, CardType getType)
    {
    }

    public int ID { get => _id; set => _id = value; }
    public int ATK { get; set; }
    public int HP { get; set; }

    public bool notOwnedCard => idx == -1;

    public void update()
    {
    }

    public void createSaveData() => (id, hp, atk) = (ID, HP, ATK);

    /// <summary>Which of the three icon frames a rarity has.</summary>
    public static int GetRarityIndex(int ratity) => Math.Clamp(ratity - 2, 0, 2);

    public int rarity => 0;
    public charaParameter? GetCacheCharaParameter() => null;
}
