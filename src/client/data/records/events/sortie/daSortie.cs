/*
 * Keeps the sortie periods together with the player's state in the mode, and answers which period
 * is open. A read that yields no sortie_info rows leaves the earlier periods in place, while
 * ClearMaster drops them.
 */
namespace Veylorn;

/// <summary>The sortie mode, in which many characters fight one enemy at once.</summary>
public sealed class daSortie
{
    public const int _requiredPlayerRank = 1;
    public const int _minimumParty = 15;
    public const string SortieName = "絆之大出擊";
    public const string VipServiceSortieHelpUrl = "help/about_vipservice.html";

    public SortieInfo[]? infos { get; private set; }
    public ResponseSortiePlayData? playData;

    public int requiredPlayerRank => _requiredPlayerRank;
    /// <summary>The fewest characters that may set out.</summary>
    public int minimumParty => _minimumParty;

    public void FromJSONDictionary(Dictionary<string, object?> dic) => infos = Json.ReadRows<SortieInfo>(dic, "sortie_info") ?? infos;

    public void ClearMaster() => infos = null;

    /// <summary>
    /// The end second is outside: a period from 100 to 200 is found at 199 but not at 200. One
    /// without exactly one theme is passed over.
    /// </summary>
    public SortieInfo? GetOpeningSortieInfo(int currentTime) =>
        infos?.FirstOrDefault(info =>
            info is { theme_list.Length: 1 } && info.start_time <= currentTime && currentTime < info.end_time);

    public bool IsValidPlayerRank() => DataManager.user.player?.lv > 0;

    public bool IsValidPlayerStamina(int requirePoint) => DataManager.user.player?.staminaNow >= requirePoint;
}
