/*
 * Turns a reward's kind, id and amount into the box type and grade that decide its icon. The
 * constructor works both out once; Kind and GetSpriteName read the fields anew on each call, so a
 * later change to type or box changes the icon too.
 */
namespace Veylorn;

/// <summary>The reward box that the quest lists show beside a quest.</summary>
public sealed class RewardBoxData
{
    public TreasureBoxType type;
    public TreasureType box;
    public int id;
    public int val;

    public RewardBoxData() { }

    public RewardBoxData(TreasureKind kind, int id, long val)
    {
        // The card test stands first and so decides before the named kinds. Gold shares the item
        // type, so Kind gives item for it, not gold.
        type = kind switch
        {
            _ when kind.IsCard() => TreasureBoxType.card,
            TreasureKind.item or TreasureKind.gold => TreasureBoxType.item,
            TreasureKind.stone => TreasureBoxType.stone,
            TreasureKind.event_point => TreasureBoxType.event_point,
            TreasureKind.tower_point => TreasureBoxType.tower_point,
            TreasureKind.honor_phrase => TreasureBoxType.honor_phrase,
            TreasureKind.honor_plate => TreasureBoxType.honor_plate,
            _ => TreasureBoxType.box,
        };
        this.id = id;
        // Capped before the cast, which could otherwise wrap: 3000000000 becomes 2147483647.
        this.val = (int)Math.Min(val, int.MaxValue);
        // Rarity grades cards only; the rest get Gold, which gives an opened stone a graded sprite
        // name.
        box = type == TreasureBoxType.card ? GradeOfCard(kind, id) : TreasureType.Gold;
    }

    /// <summary>What the common item icon shows; null for points and unknown boxes, which it can't.</summary>
    public TreasureKind? Kind => type switch
    {
        TreasureBoxType.stone => TreasureKind.stone,
        TreasureBoxType.card => TreasureKind.card,
        TreasureBoxType.item => TreasureKind.item,
        TreasureBoxType.honor_phrase => TreasureKind.honor_phrase,
        TreasureBoxType.honor_plate => TreasureKind.honor_plate,
        _ => null,
    };

    /// <summary>The icon's sprite; null for a box without a grade.</summary>
    public string? GetSpriteName(bool isClosed)
    {
        if (isClosed && type == TreasureBoxType.stone)
            return "main_gui_icon_stone_M_01";
        if (isClosed && type == TreasureBoxType.event_point)
            return "btl_gui_tresure_info_05";
        if (box is not (TreasureType.Normal or TreasureType.Silver or TreasureType.Gold))
            return null;
        // The atlas spells the opened boxes differently.
        if (!isClosed)
            return $"btl_gui_tresuer_info_{(int)box:D2}_open";
        return type == TreasureBoxType.card && box != TreasureType.Normal
            ? $"main_gui_icon_arcana_M_{(int)box:D2}"
            : $"btl_gui_tresure_info_{(int)box:D2}";
    }

    /// <summary>
    /// A card whose rarity isn't found counts as rarity 0. The index is added to Normal, and a sum
    /// outside the three grades makes GetSpriteName return null.
    /// </summary>
    static TreasureType GradeOfCard(TreasureKind kind, int id) =>
        TreasureType.Normal + CardInfo.GetRarityIndex(daCharacter.RarityOf(kind, id) ?? 0);
}

public enum TreasureBoxType { box, stone, card, event_point, tower_point, item, honor_phrase, honor_plate }
