/*
 * Lets the party's abilities change the orb slot: its speed, the elements on its drums, and the
 * chances of one, two or three orbs. The drum methods edit the caller's list in place and the
 * chances are changed by reference, so no result is kept here. getMajinManaSlot can remove what
 * getMultiMana has added, so the order of these two calls affects the drums.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the party's abilities do to the slot that gives orbs between two waves.
public sealed partial class PlayerManager
{
    public float getManaSlotSpeedRate()
    {
        // Null means that no row has counted yet. Starting from 1 would hide a slowest rate above
        // 1, such as 1.2. Rates do not add up: 0.8 and 0.6 give 0.6.
        float? slowest = null;
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            if (unit._param.GetAbility_ParamN(Concentration, 0, high: false) is { } row
                && ((int)row.param1 != 1 || unit._param is { isHelper: false, isFriend: false, isSPHelper: false }))
                slowest = Math.Min(slowest ?? row.param0, row.param0);
        return slowest ?? 1;
    }

    /// <summary>May add orbs of several colours, and majin orbs, to the drums.</summary>
    public void getMultiMana(List<SlotDrumItem.DrumElement> flagList, IReadOnlyList<ELEMENT_TYPE> activeFlagList)
    {
        var (field, hasMajin) = (Members.OnField(eCharaType.PLAYER), MajinCount(0, 0) > 0);
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            foreach (var row in unit._param.GetAbilityList(MultiMana))
            {
                // Needs at least param4 matching members on the field: with param4 at 3, two are
                // too few, and at 0 the row always passes. A negative param5 is matched as 0.
                if (field.Count(row, static (r, member) => member.Matches(r.iParam1, r.flag, Math.Max(r.param5, 0))) < (int)row.param4)
                    continue;
                var mixed = OrbOfAll(row.iParam0);
                // A mixed orb is of use when it matches at least one active colour; a majin orb
                // needs a majin member on the field.
                var isUseful = activeFlagList.Any(colour => ManaIcon.checkElementType(mixed, colour));
                Offer(row.param0, isUseful, new(mixed, false));
                Offer(row.param1, isUseful, new(mixed, true));
                Offer(row.param2, hasMajin, new(MajinOrb, false));
                Offer(row.param3, hasMajin, new(MajinOrb, true));
            }

        void Offer(float chance, bool isUseful, SlotDrumItem.DrumElement element)
        {
            // The draw comes first, so it is made even for an orb that then proves to be of no
            // use.
            if (BattleParam.Draws(chance) && isUseful)
                flagList.Add(element);
        }
    }

    /// <summary>With enough majin on the field the drums show nothing but majin orbs.</summary>
    public void getMajinManaSlot(List<SlotDrumItem.DrumElement> flagList)
    {
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            foreach (var row in unit._param.GetAbilityList(MajinManaSlot))
            {
                if (MajinCount(row.iParam0, row.flag) < (int)row.param0)
                    continue;
                flagList.RemoveAll(element => !ManaIcon.checkElementType(element._flag, ELEMENT_TYPE.MAJIN));
                // Also true for an empty list, so the drums keep at least one element, and at
                // least one without boost.
                if (flagList.TrueForAll(element => element._isBoost))
                    flagList.Add(new(MajinOrb, false));
                // The first row whose count is met settles it; the list is majin only by now, so
                // later rows are not needed.
                return;
            }
    }

    /// <summary>Moves chances from one orb to two and three. Each member gives the best of its rows, and again the best of those for this stage.</summary>
    public void GetAbilityManaLotRate(ref float prize1, ref float prize2, ref float prize3)
    {
        foreach (var unit in Members.Fighting(eCharaType.PLAYER))
        {
            var rows = unit._param.GetAbilityListNotEnableCheck(ManaLot).ToArray();
            var here = Array.FindAll(rows, row => IsStageBit(row.param4) || IsStageBit(row.param5) || IsStageBit(row.param6));
            // Each column takes its own maximum, so the chances for two and for three orbs may
            // come from different rows. No rows give 0.
            var (two, three, twoHere, threeHere) = (Best(rows, 0), Best(rows, 1), Best(here, 2), Best(here, 3));
            prize2 += two + twoHere;
            prize3 += three + threeHere;
            // Takes away exactly what the other two gain, so the sum of the three is kept: 0.1 for
            // two and 0.05 for three cost prize1 0.15.
            prize1 -= two + three + twoHere + threeHere;
        }

        // A value below 1 names no stage. The number is used as the shift itself, so 3 tests the
        // bit worth 8.
        static bool IsStageBit(float bit) => (int)bit >= 1 && (Arena.StageFlags >> (int)bit & 1) != 0;
        static float Best(skillParameter[] rows, int param) => rows.Select(row => row.GetParam(param)).DefaultIfEmpty().Max();
    }

    static int MajinCount(int jobs, long weapons) => Members.OnField(eCharaType.PLAYER)
        .Count((jobs, weapons), static (wanted, member) => member.myCharaBehavior.isMajin && member.Matches(wanted.jobs, wanted.weapons));
}
