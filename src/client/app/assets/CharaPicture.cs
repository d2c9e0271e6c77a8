namespace Veylorn;

/// <summary>What the pictures of a character are called.</summary>
public static class CharaPicture
{
    public static string Card(int charaId) => Name(charaId, "'cha_2d_card_'00000");
    /// <summary>The upright strip of the card lists.</summary>
    public static string Tanzaku(int charaId) => Name(charaId, "'cha_2d_tanz_'00000");
    public static string Icon(int charaId) => Name(charaId, "'cha_2d_icon_'00000");
    public static string Face(int charaId) => Name(charaId, "'cha_2d_face_'00000");
    public static string Whole(int charaId) => Name(charaId, "'cha_2d_whole_'00000");
    /// <summary>Glad with the whole body. Not every server has it.</summary>
    public static string Celebrating(int charaId) => Name(charaId, "'cha_2d_whole_6'00000");
    /// <summary>With a free hand for a weapon that the screen shows above it, if the server has such a picture.</summary>
    public static string Presenting(int charaId) => WholeIfServed(charaId, "'cha_2d_whole_10'00000");
    /// <summary>In the midst of an attack to the left, if the server has such a picture.</summary>
    public static string Attacking(int charaId) => WholeIfServed(charaId, "'cha_2d_whole_11'00000");
    public static string WholeLong(int charaId) => Name(charaId, "'cha_2d_wholeLong_'00000");

    static string WholeIfServed(int charaId, string format) =>
        Name(charaId, format) is var name && DataManager.file.isServerFileExists("Trimmed_Whole", name) ? name : Whole(charaId);

    // Lists ask for the same names in every frame.
    static string Name(int charaId, string format) => StringUtil.IntToString(charaId, format);
}
