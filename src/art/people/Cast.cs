/*
 * Gives people of certain names a fixed age and temper, and in places a sex or a face mark, and
 * says which eyes, brows and mouths go with each temper. Casting asks Find by name first; null
 * sends it to its own chance for age and temper. Either way the temper's number then picks the row
 * of Features. The table therefore needs one row for each member of Temper, in the same order:
 * Merry is 0 and takes the first row, Sly is 6 and takes the seventh. Casting also uses the
 * table's length as the bound when it draws a temper, so the two have to grow together.
 */
namespace Veylorn.Art;

/// <summary>Who the world's people are, as far as a face shows it. Everybody else gets an age and a temper by chance.</summary>
static class Cast
{
    /// <param name="Sex">Only where the name doesn't tell.</param>
    public readonly record struct Role(Age Age, Temper Temper, Sex? Sex = null, FaceMark? Mark = null);

    /// <summary>
    /// Names match whole and exactly, and the order of the entries doesn't matter. Entries are set
    /// through the indexer, so a name written twice raises no error: the later one silently
    /// replaces the earlier. Sex overrules what Casting reads from the characters of a name. 茜, for
    /// instance, is not among the characters it takes for a woman's, so without Sex.Woman here she
    /// would come out as a man. Where Sex or Mark is left null, Casting's own choice stands.
    /// </summary>
    static readonly Dictionary<string, Role> Roles = new()
    {
        ["艾倫"] = new(Age.Young, Temper.Earnest), ["璃音"] = new(Age.Young, Temper.Merry), ["諾伊"] = new(Age.Child, Temper.Sleepy), ["米菈"] = new(Age.Young, Temper.Gentle),
        ["巴爾多"] = new(Age.Grown, Temper.Merry), ["丹戈"] = new(Age.Grown, Temper.Merry), ["席格"] = new(Age.Young, Temper.Earnest), ["菲絲"] = new(Age.Young, Temper.Proud),
        ["洛克"] = new(Age.Child, Temper.Gruff), ["伊芙莉婭"] = new(Age.Young, Temper.Proud), ["古斯塔"] = new(Age.Grown, Temper.Gruff), ["茉莉"] = new(Age.Child, Temper.Proud),
        ["佩羅"] = new(Age.Grown, Temper.Sleepy), ["奧托"] = new(Age.Old, Temper.Gentle), ["柯蕾莎"] = new(Age.Grown, Temper.Proud), ["芙蕾"] = new(Age.Young, Temper.Sleepy),
        ["賽倫"] = new(Age.Young, Temper.Gentle), ["托比"] = new(Age.Young, Temper.Merry), ["梅芙"] = new(Age.Grown, Temper.Merry), ["薇拉"] = new(Age.Young, Temper.Earnest),
        ["波波"] = new(Age.Grown, Temper.Sly), ["阿斯托"] = new(Age.Young, Temper.Sleepy), ["米茲莉"] = new(Age.Grown, Temper.Sly), ["洛夏克"] = new(Age.Grown, Temper.Sly, Mark: FaceMark.Moustache),
        ["艾爾蒂"] = new(Age.Young, Temper.Sleepy), ["古洛"] = new(Age.Young, Temper.Proud), ["安妮絲"] = new(Age.Grown, Temper.Merry), ["歐文"] = new(Age.Grown, Temper.Gentle),
        ["莎蘿"] = new(Age.Old, Temper.Gentle), ["可可娜"] = new(Age.Young, Temper.Merry), ["伊薩克"] = new(Age.Grown, Temper.Earnest), ["露米雅"] = new(Age.Young, Temper.Gentle),
        ["潘妮"] = new(Age.Young, Temper.Gruff), ["岡特"] = new(Age.Old, Temper.Sleepy), ["希爾妲"] = new(Age.Grown, Temper.Proud), ["莫羅"] = new(Age.Old, Temper.Gruff),
        ["艾瑟琳"] = new(Age.Grown, Temper.Proud), ["托瓦德"] = new(Age.Grown, Temper.Gentle), ["貝兒"] = new(Age.Young, Temper.Merry), ["沃克"] = new(Age.Grown, Temper.Sleepy),
        ["朵拉"] = new(Age.Young, Temper.Earnest), ["維克"] = new(Age.Young, Temper.Merry), ["琳恩"] = new(Age.Grown, Temper.Sleepy), ["哈娜"] = new(Age.Grown, Temper.Merry),
        ["布魯諾"] = new(Age.Grown, Temper.Gruff), ["茜"] = new(Age.Young, Temper.Earnest, Sex.Woman), ["尤里"] = new(Age.Grown, Temper.Gentle), ["小豆"] = new(Age.Child, Temper.Earnest),
        ["點點"] = new(Age.Child, Temper.Merry, Sex.Woman), ["泰絲"] = new(Age.Young, Temper.Sly), ["皮普"] = new(Age.Young, Temper.Sly), ["蕾妲"] = new(Age.Old, Temper.Gruff),
        ["邦邦"] = new(Age.Old, Temper.Merry), ["瑟琳娜"] = new(Age.Young, Temper.Proud), ["齒輪"] = new(Age.Child, Temper.Earnest), ["墩子"] = new(Age.Grown, Temper.Gruff),
        ["苔絲"] = new(Age.Grown, Temper.Gentle), ["準星"] = new(Age.Grown, Temper.Gruff), ["慢慢"] = new(Age.Young, Temper.Sleepy, Sex.Woman), ["芭芭拉"] = new(Age.Young, Temper.Earnest),
        ["長音"] = new(Age.Young, Temper.Gentle), ["黏黏"] = new(Age.Grown, Temper.Merry), ["午後"] = new(Age.Old, Temper.Sleepy), ["紫蘇"] = new(Age.Young, Temper.Merry, Sex.Woman),
        ["郵票"] = new(Age.Young, Temper.Sly), ["小回"] = new(Age.Child, Temper.Sly, Sex.Woman), ["陣雨"] = new(Age.Young, Temper.Gentle, Sex.Woman), ["鏡子"] = new(Age.Grown, Temper.Proud),
        ["火鉗"] = new(Age.Grown, Temper.Gruff, Sex.Woman), ["影子"] = new(Age.Young, Temper.Sly), ["大姊"] = new(Age.Young, Temper.Proud, Sex.Woman), ["來回"] = new(Age.Young, Temper.Merry),
        ["弟弟"] = new(Age.Child, Temper.Merry), ["郵戳"] = new(Age.Child, Temper.Earnest), ["小莓"] = new(Age.Child, Temper.Merry), ["朵蕾"] = new(Age.Child, Temper.Proud),
        ["赫利歐斯"] = new(Age.Young, Temper.Earnest), ["愛麗婕"] = new(Age.Young, Temper.Proud), ["艾夏露"] = new(Age.Young, Temper.Sleepy), ["瑟蕾斯蒂"] = new(Age.Young, Temper.Gentle),
        ["天津"] = new(Age.Grown, Temper.Gentle),
    };

    /// <summary>
    /// An unknown name has to come back as null and not as the empty Role that TryGetValue leaves
    /// behind. Both enums begin at 0, so that Role would read as Age.Child with Temper.Merry, and
    /// every stranger would become a merry child. Casting tests the result for null to tell listed
    /// people from the rest. The name itself must not be null, because the dictionary throws on a
    /// null key.
    /// </summary>
    public static Role? Find(string name) => Roles.TryGetValue(name, out var role) ? role : null;

    /// <summary>What suits a temper, in the order of its names.</summary>
    public static readonly (EyeShape[] Eyes, BrowShape[] Brows, MouthShape[] Mouths)[] Features =
    [
        ([EyeShape.Round, EyeShape.Wide, EyeShape.Gentle], [BrowShape.Soft, BrowShape.Raised], [MouthShape.Open, MouthShape.Grin, MouthShape.Smile, MouthShape.Cat]),
        ([EyeShape.Gentle, EyeShape.Gentle, EyeShape.Round, EyeShape.Closed], [BrowShape.Soft], [MouthShape.Smile, MouthShape.Small]),
        ([EyeShape.Keen, EyeShape.Keen, EyeShape.Narrow], [BrowShape.Raised, BrowShape.Straight], [MouthShape.Smirk, MouthShape.Smile, MouthShape.Small]),
        ([EyeShape.Round, EyeShape.Keen, EyeShape.Wide], [BrowShape.Straight, BrowShape.Bold], [MouthShape.Smile, MouthShape.Grin, MouthShape.Small]),
        ([EyeShape.Narrow, EyeShape.Button, EyeShape.Keen], [BrowShape.Bold, BrowShape.Bushy], [MouthShape.Firm, MouthShape.Smirk]),
        ([EyeShape.Calm, EyeShape.Calm, EyeShape.Closed], [BrowShape.Soft, BrowShape.Raised], [MouthShape.Small, MouthShape.Smile, MouthShape.Cat]),
        ([EyeShape.Keen, EyeShape.Narrow, EyeShape.Calm], [BrowShape.Raised, BrowShape.Straight], [MouthShape.Smirk, MouthShape.Cat, MouthShape.Grin]),
    ];
}

/// <summary>What somebody looks like when nothing happens.</summary>
enum Temper { Merry, Gentle, Proud, Earnest, Gruff, Sleepy, Sly }
