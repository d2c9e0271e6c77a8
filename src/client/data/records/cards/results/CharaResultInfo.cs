namespace Veylorn;

/// <summary>One card before and after an action, as the result screens show it.</summary>
public sealed class CharaResultInfo
{
    public CharaLvInfo? prev;
    public CharaLvInfo? now;
    public int expToNext;
    /// <summary>How well a compose went, as the server answered.</summary>
    public int successMode;
    public int addExp;
    /// <summary>The character's picture, loaded by the screen.</summary>
    public Texture? charaTex;
    public int charaID;
    public long cardIdx;
    /// <summary>A quest of the character that the action opened.</summary>
    public QuestDigest? newOpenedQuest;
    public int srcCharaID;
    /// <summary>Runes that were drawn or are left to be set.</summary>
    public int[]? runeIds;
    /// <summary>The weapon slot that is compared; -1 for the equipped weapon.</summary>
    public int weaponIndex;

    public void Create(CardInfo? cardPrev, CardInfo cardNow, int wepNo)
    {
        charaID = cardNow.ID;
        cardIdx = cardNow.idx;
        var source = DataManager.chara.getSrcCharaId(charaID);
        srcCharaID = source < 0 ? charaID : source;
        newOpenedQuest = null;
        prev = (cardPrev ?? cardNow).CreateCharaLvInfo(wepNo);
        if (cardPrev is null)
            prev.expRate = 0;
        now = cardNow.CreateCharaLvInfo(wepNo);
        expToNext = cardNow.next_exp - cardNow.exp;
        weaponIndex = wepNo;
        addExp = cardNow.add_exp;
    }

    public bool IsChangeWeapon() => prev is not null && now is not null && CharaLvInfo.IsWeaponChange(prev, now);

    public bool IsChangeRunes()
    {
        if (prev is null || now is null || prev.runes is null && now.runes is null)
            return false;
        return prev.runes is null || now.runes is null || !prev.runes.SequenceEqual(now.runes);
    }

    /// <summary>Whether runes wait to be set: drawn ones, or old ones for which the new weapon is too small.</summary>
    public bool IsGoRuneSet()
    {
        if (runeIds is { Length: > 0 })
            return true;
        return prev is not null && now is not null
            && DataManager.weapon.get(prev.weaponid) is not null
            && DataManager.weapon.get(now.weaponid) is { } weapon
            && weapon.IsRuneWeapon() && prev.runes?.Length > weapon.runeMax;
    }

    public int[] GetNoOverlapRuneIds() =>
        [.. new[] { prev?.runes, now?.runes, runeIds }.SelectMany(runes => runes ?? []).Distinct()];
}
