/*
 * Keeps the player's state, the boards and the client's own notes together, and names guild orders
 * by difficulty.
 */
namespace Veylorn;

public sealed partial class daTotalWar
{
    public TotalWarData? data;
    public TotalWarTargetData? targetdata;
    public readonly TotalWarClientData clientData = new();

    public const string GuildOrderName = "來自公會的委託", WebURLOnlyWhatIsTotalWar = "totalwar/souryoku_about.html";
    static readonly string[] DifficultyNames = ["初級", "中級", "上級", "超上級", "地獄級"];

    /// <summary>
    /// Levels 0 to 4 add their name; others give the guild's title alone.
    /// </summary>
    public static string GetGuildOrderTitleName(int difficultyLevel) =>
        DifficultyNames.ElementAtOrDefault(difficultyLevel) is { } name ? $"{GuildOrderName}・{name}" : GuildOrderName;
}
