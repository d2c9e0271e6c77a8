namespace Veylorn;

/// <summary>The growth of all characters. The server levels them up; screens only preview it with these.</summary>
public static class ExpTableList
{
    /// <summary>What a fed character is worth, from rarity 1 up; each level above the first adds 1000.</summary>
    public static readonly int[] _reinforce_exp_base = [900, 1100, 5000, 20000, 30000, 40000];

    /// <summary>One curve for each <see cref="charaParameter.exp_type"/>.</summary>
    public static readonly ExpTable[] _table =
    [
        new(500, (2, 700), (99, 300)),
        new(800, (2, 700), (99, 500)),
        new(800, (2, 700), (3, 500), (99, 750)),
        new(800, (2, 700), (3, 500), (4, 750), (99, 1000)),
        new(300, (19, 200), (29, 900), (39, 2100), (49, 3500), (99, 3100)),
        new(800, (2, 700), (3, 500), (4, 750), (99, 900)),
        new(1000, (2, 800), (3, 500), (4, 700), (99, 1250)),
        new(300, (19, 200), (29, 600), (39, 1000), (49, 2500), (59, 3000), (69, 1500), (79, 2100), (89, 1500), (99, 2100)),
        new(200, (19, 200), (29, 300), (39, 1000), (48, 1400), (49, 63100), (50, -58500), (59, 3200), (69, 3000), (99, 0)),
        new(19080, (2, 3920), (19, 1000), (20, 31000), (29, 1000), (30, 11000), (39, 1000), (40, 11000), (49, 1000),
            (50, 21000), (59, 1000), (60, 46420), (66, 36820), (67, 12460), (79, 36820), (80, 219160), (97, 121200),
            (98, 242400), (99, 121200)),
        new(36820, (19, 36820), (20, 85960), (39, 49140), (58, 35240), (59, 4600), (60, 6640), (79, 0), (80, 600000), (99, 0)),
    ];
}
