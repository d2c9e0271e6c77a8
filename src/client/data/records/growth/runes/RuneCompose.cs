namespace Veylorn;

/// <summary>The result of a rune draw. It waits, also through a new login, until the player has set the runes.</summary>
public sealed class RuneCompose
{
    /// <summary>One card in spite of its name: as it was before the draw.</summary>
    public CardInfo? card_list;
    public int[]? lot_rune;
    public CardInfo? new_card;

    /// <summary>Runes that still wait to be set.</summary>
    public int[]? rest_rune;
    public int weapon_number;

    public CardInfo? PreCardInfo => card_list;
    public CardInfo? NewCardInfo => new_card;
    public int[]? GetRunes => lot_rune;
    public int[]? RestRunes => rest_rune;
    public int WeaponIndex => weapon_number;

    public void Clear()
    {
        card_list = new_card = null;
        lot_rune = rest_rune = null;
        weapon_number = -1;
    }

    public void UpdateCardInfos()
    {
        card_list?.update();
        new_card?.update();
    }

    /// <summary>The server may send one of the two cards only; the player's own card stands for the other.</summary>
    public void Adjust()
    {
        if (card_list is not null)
            new_card ??= OwnCopy(card_list);
        else if (new_card is not null)
            card_list = OwnCopy(new_card);
    }

    public bool IsNeedRuneSet() => IsThereGetRunes() || IsThereRestRunes();
    public bool IsThereGetRunes() => lot_rune is [_, ..];
    public bool IsThereRestRunes() => rest_rune is [_, ..];

    /// <summary>What the result screen shows; null without a draw.</summary>
    public CharaResultInfo? CreateCharaResultInfo()
    {
        if (new_card is null)
            return null;
        var result = new CharaResultInfo();
        result.Create(card_list, new_card, weapon_number);
        result.runeIds = IsThereRestRunes() ? rest_rune : IsThereGetRunes() ? lot_rune : null;
        return result;
    }

    static CardInfo? OwnCopy(CardInfo card) => DataManager.user.player?.GetCardInfoByIndex(card.idx)?.DeepCopy();
}
