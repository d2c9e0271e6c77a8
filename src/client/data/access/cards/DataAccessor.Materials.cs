namespace Veylorn;

// What the player has chosen in the card box, as the server wants to hear it: cards by their index, materials by number.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The choice in its order: first the cards of an entry, then what is left of it as materials. A material that the player holds
    /// as cards is taken from those first.
    /// </summary>
    static IEnumerable<(long Card, ArcanaItem? Item, long Count)> Chosen(IEnumerable<PanelArcanaBox.SelectedArcana>? selected)
    {
        foreach (var one in selected ?? [])
        {
            if (one.arcana.cardInfo is { idx: var idx })
            {
                PlayerInfo.AssertCardIndex(idx);
                if (idx != -1)
                    yield return (idx, null, 1);
            }
            else if (one.arcana.itemInfo is { } item)
            {
                var rest = one.selectedNum;
                foreach (var card in GetCardByItemId(item))
                {
                    if (rest < 1)
                        break;
                    yield return (card, null, 1);
                    rest--;
                }
                if (rest > 0)
                    yield return (-1, item, rest);
            }
        }
    }

    /// <summary>Only cards of the material's own kind: a character may bear the same number.</summary>
    static IEnumerable<long> GetCardByItemId(ArcanaItem item) =>
        (DataManager.user.player?.card ?? []).Where(card => card.ID == item.itemId && card.type == item.cardType).Select(card => card.idx);

    static WebForm MaterialForm(IEnumerable<PanelArcanaBox.SelectedArcana>? materials, int weaponNo)
    {
        var form = new WebForm();
        var counts = new OrderedDictionary<int, long>();
        foreach (var (card, item, count) in Chosen(materials))
        {
            if (item is null)
                form.Add("mt", card);
            else if (item.cardType == CardType.WeaponEvolve)
                form.Add("wi", item.itemId);
            else
                counts[item.itemId] = counts.GetValueOrDefault(item.itemId) + count;
        }
        AddCounts(form, "im", counts);
        AddWeapon(form, weaponNo);
        return form;
    }

    static WebForm SellForm(IEnumerable<PanelArcanaBox.SelectedArcana>? selected)
    {
        var form = new WebForm();
        OrderedDictionary<int, long> weapons = [], others = [];
        foreach (var (card, item, count) in Chosen(selected))
        {
            if (item is null)
            {
                form.Add("c", card);
                continue;
            }
            var counts = item.cardType == CardType.WeaponEvolve ? weapons : others;
            counts[item.itemId] = counts.GetValueOrDefault(item.itemId) + count;
        }
        AddCounts(form, "wim", weapons);
        AddCounts(form, "im", others);
        return form;
    }

    /// <summary>Numbers travel as one JSON object.</summary>
    static void AddCounts(WebForm form, string name, OrderedDictionary<int, long> counts)
    {
        if (counts.Count > 0)
            form.Add(name, Json.Serialize(counts));
    }

    /// <summary>Below 0 no weapon slot is meant.</summary>
    static void AddWeapon(WebForm form, int weaponNo)
    {
        if (weaponNo >= 0)
            form.Add("wn", weaponNo);
    }
}
