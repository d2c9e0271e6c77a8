namespace Veylorn;

/// <summary>
/// Master rows that ship with the game and answer for what the server's tables leave out. The file is
/// a gzip JSON object with one member for each table, written like the server's answer for that table.
/// </summary>
public sealed class VeylornArchiveData
{
    public Dictionary<string, object?> mdCharacter { get; init; } = [];
    public Dictionary<string, object?> mdSkill { get; init; } = [];
    public Dictionary<string, object?> mdBossInfo { get; init; } = [];
    public Dictionary<string, object?> mdSAbirity { get; init; } = [];

    /// <summary>Null when the file holds no JSON object.</summary>
    public static VeylornArchiveData? Read(byte[] file)
    {
        if (Json.Deserialize(GZip.Unpack(file)) is not Dictionary<string, object?> root)
            return null;

        return new()
        {
            mdCharacter = Table("_mdCharacter"),
            mdSkill = Table("_mdSkill"),
            mdBossInfo = Table("_mdBossInfo"),
            mdSAbirity = Table("_mdSAbirity"),
        };

        Dictionary<string, object?> Table(string key) =>
            root.GetValueOrDefault(key) as Dictionary<string, object?> ?? throw new InvalidDataException($"The archive lacks {key}.");
    }
}
