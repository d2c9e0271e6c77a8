using System.Numerics;
using System.Runtime.InteropServices;

namespace Veylorn;

// An orb's elements are a word of ELEMENT_TYPE_FLAG bits.
public sealed partial class ManaIcon
{
    const int AllColors = 0b11111;

    /// <summary>The special orbs carry all five colours too, so they match every test for a colour.</summary>
    public static int transELEMENT_TYPE_FLAG(ELEMENT_TYPE type) => type switch
    {
        ELEMENT_TYPE.TENMA or ELEMENT_TYPE.MAJIN or ELEMENT_TYPE.NATURE => 1 << (int)type | AllColors,
        >= ELEMENT_TYPE.BLUE and < ELEMENT_TYPE.MAX => 1 << (int)type,
        _ => 0,
    };

    public static int addELEMENT_TYPE_FLAG(int flag, ELEMENT_TYPE type) => flag | transELEMENT_TYPE_FLAG(type);
    public static int countELEMENT_TYPE_FLAG(int flag) => BitOperations.PopCount((uint)flag);
    public static bool checkElementType(int flag, ELEMENT_TYPE type) => (flag >> (int)type & 1) != 0;
    public static bool isManaContains(int flag, List<ELEMENT_TYPE> elements) => isManaContains(flag, CollectionsMarshal.AsSpan(elements));

    public static bool isManaContains(int flag, ReadOnlySpan<ELEMENT_TYPE> elements)
    {
        foreach (var element in elements)
            if (checkElementType(flag, element))
                return true;
        return false;
    }

    /// <summary>The element of the highest bit.</summary>
    public static ELEMENT_TYPE getFirstElement(int flag) => flag == 0 ? ELEMENT_TYPE.MAX : (ELEMENT_TYPE)BitOperations.Log2((uint)flag);
}
