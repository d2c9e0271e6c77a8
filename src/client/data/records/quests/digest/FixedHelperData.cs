namespace Veylorn;

/// <summary>A character that a quest lends the player: a fixed helper, a special guest or a member of a fixed party.</summary>
public sealed class FixedHelperData
{
    public int cid;
    public int lv;
    public int hp;
    public int atk;
    public FixedBuddyData? buddy_data;
    /// <summary>For each skill of the character, whether it may be used here.</summary>
    public bool[]? skillflag;
    public ReleaseExpansion[]? expansion;
    public bool is_heroic;
    /// <summary>What the guest says in the cut-in.</summary>
    public string? helper_comment;
    /// <summary>Choosing the guest plays the cut-in first.</summary>
    public bool enable_act;
    public int lb;
    public int weaponid;
    public int sup_cid;
    public string? comment;

    public bool IsEnableAbility() => true;

    public CardInfo makeCardInfo()
    {
        var card = new CardInfo(cid, CardType.Chara)
        {
            lv = lv,
            HP = hp,
            ATK = atk,
            expansion = expansion,
            limit_break = lb,
        };
        card.UpdateWeaponID(weaponid);
        card.MakeWeaponReserve();
        card.UpdateLimitBreakParam();
        return card;
    }

    /// <summary>The card with only the allowed skills.</summary>
    public CardInfo MakeCardInfoAll()
    {
        var card = makeCardInfo();
        if (skillflag is null)
            return card;
        var skills = DataManager.chara.get(cid)?.skillid ?? [];
        card.skillid = [.. skillflag.Select((allowed, i) => allowed && i < skills.Length ? skills[i] : -1)];
        return card;
    }

    /// <summary>The supporter's card at its highest level; null when the helper has none.</summary>
    public CardInfo? MakeSupCardInfo()
    {
        if (sup_cid < 1)
            return null;
        var master = DataManager.chara.get(sup_cid);
        return new CardInfo(sup_cid, CardType.Chara)
        {
            lv = master?.maxlv_limit ?? 1,
            limit_break = master?.limit_break ?? 0,
            limitBreakDenju = DataManager.limitBreakDenju.GetLimitBreakDenjuInfo(sup_cid),
        };
    }

    /// <summary>A fixed helper fights without limit breaks, weapon and supporter, whatever the table says of them.</summary>
    public FixedHelperData WithoutGear()
    {
        var copy = (FixedHelperData)MemberwiseClone();
        copy.lb = copy.weaponid = copy.sup_cid = 0;
        copy.comment = null;
        return copy;
    }
}

/// <summary>Fixed values of a helper's buddy; both must be above 0 to count.</summary>
public sealed class FixedBuddyData
{
    public int hp;
    public int atk;
}
