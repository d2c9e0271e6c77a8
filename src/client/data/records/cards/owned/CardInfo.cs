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
    /// <summary>0 when the card can't be sold.</summary>
    public int sellPrice;
    public bool is_new;
    public bool locked;
    /// <summary>Bit n is set when the player locked weapon slot n.</summary>
    public int lockedWeapon;
    /// <summary>The scene that comes with a newly obtained card.</summary>
    public daDrama? drama;
    public int[]? rune_list;
    /// <summary>As received; <see cref="update"/> turns it into <see cref="weaponBP"/>.</summary>
    public WeaponBP_J?[]? weapon_bp;
    public ReleaseExpansion[]? expansion;

    int _id;
    object? _master;

    public CardInfo()
    {
    }

    /// <summary>A card that nobody owns, as new as its kind can be.</summary>
    public CardInfo(int cid, CardType getType)
    {
        (type, idx, ID) = (getType, -1, cid);
        updateCacheClassData(cid, getType);
        if (!Enum.IsDefined(getType))
        {
            DebugUtils.LogError($"カードタイプが特定できません cid:{cid}, Type{(int)getType}");
            return;
        }
        DebugUtils.Assert(_master is not null, $"カード情報の取得ミス cid:{cid}, Type:{getType}");
        if (getType != CardType.Chara)
            return;

        (lv, next_exp) = (1, 10000);
        if (cacheCharaParameter is not { } chara)
            return;
        (HP, ATK) = (chara.inihp, chara.iniap);
        (weaponid, weaponlv) = (chara.weaponid, 1);
        skilllv = [.. chara.skillid.Select((skill, at) => skill < 0 ? -1 : at == 0 ? 1 : 0)];
    }

    /// <summary>A character that the player needn't own, with what the player has learnt for it.</summary>
    public static CardInfo CreateEmptyCardInfo(int charaId)
    {
        DebugUtils.Assert(DataManager.chara.get(charaId) is not null, $"キャラクタ情報の取得ミス cid:{charaId}");
        var card = new CardInfo(charaId, CardType.Chara);
        if (DataManager.user.player?.GetCardProgress(charaId) is { } progress)
        {
            (card.skillid, card.expansion) = (progress.skillid, progress.expansion);
            card.limitBreakDenju = DataManager.limitBreakDenju.GetLimitBreakDenjuInfo(charaId);
        }
        return card;
    }

    public int ID
    {
        get => _id;
        set
        {
            DebugUtils.Assert(isExist(value), $"存在しないCardIDです:{value}");
            _id = value;
        }
    }

    public int ATK { get; set; }
    public int HP { get; set; }

    public bool notOwnedCard => idx == -1;

    /// <summary>Whether a master row of any kind has this id.</summary>
    public static bool isExist(int id) =>
        DataManager.chara.get(id) is not null
        || DataManager.chara.getReinforce(id) is not null
        || DataManager.chara.getLimitBreak(id) is not null
        || DataManager.weapon.getEvolve(id) is not null
        || DataManager.weapon.getReinforce(id) is not null;

    public bool needUpdate => id != 0 && isExist(id);

    /// <summary>Completes a card that the server's object was just mapped onto.</summary>
    public void update()
    {
        if (id == 0)
        {
            DebugUtils.LogError("CharaIDは既に設定済みですよ！");
            return;
        }
        restoreSaveData();
        updateCacheClassData(ID, type);
        // A merge that says nothing of the kinds leaves them as they were.
        if (weapon_bp is not null)
            weaponBP = Array.ConvertAll(weapon_bp, WeaponBP.From);
        weapon_bp = null;
        UpdateLimitBreakParam();
    }

    public void createSaveData() => (id, hp, atk) = (ID, HP, ATK);

    public void restoreSaveData()
    {
        (ID, HP, ATK) = (id, hp, atk);
        (id, hp, atk) = (0, 0, 0);
    }

    /// <summary>A copy to compare with after a growth action; what concerns only the box stays behind.</summary>
    public CardInfo DeepCopy()
    {
        var copy = (CardInfo)MemberwiseClone();
        (copy.id, copy.hp, copy.atk) = (0, 0, 0);
        (copy.exp_up_id, copy.exp_up_time, copy.add_exp) = (0, 0, 0);
        (copy.is_new, copy.locked, copy.lockedWeapon) = (false, false, 0);
        (copy.drama, copy.weapon_bp) = (null, null);
        copy.updateCacheClassData(ID, type);
        return copy;
    }

    /// <summary>Looks up the master rows, which the card keeps because lists ask for them at every redraw.</summary>
    public void updateCacheClassData(int cardID, CardType cardType)
    {
        _weapon = null;
        _master = cardType switch
        {
            CardType.Chara => DataManager.chara.get(cardID),
            CardType.WeaponEvolve => DataManager.weapon.getEvolve(cardID),
            CardType.WeaponReinforce => DataManager.weapon.getReinforce(cardID),
            CardType.CharaReinforce => DataManager.chara.getReinforce(cardID),
            CardType.CharaLimitBreak => DataManager.chara.getLimitBreak(cardID),
            _ => null,
        };
    }

    public charaParameter? cacheCharaParameter => _master as charaParameter;
    public charaParameter? GetCacheCharaParameter() => _master as charaParameter;
    public charaReinParam? GetCacheCharaReinParam() => _master as charaReinParam;
    public charaLimitBreakParam? GetCacheCharaLimitBreakParam() => _master as charaLimitBreakParam;
    public weaponEvolve? GetCacheWeaponEvolve() => _master as weaponEvolve;
    public weaponReinforce? GetCacheWeaponReinforce() => _master as weaponReinforce;

    public JOB_TYPE JobType => _master switch
    {
        charaParameter row => row.jobtype,
        charaReinParam row => row.jobtype,
        charaLimitBreakParam row => row.jobtype,
        _ => JOB_TYPE.MAX,
    };

    /// <summary>Seconds until the experience boost ends.</summary>
    public int expUpTime => exp_up_time - DataManager.getServerTime();
    public bool isExpUp => expUpTime > 0;
}
