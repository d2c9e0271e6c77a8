using static Veylorn.daSearchMaterial;

namespace Veylorn;

/// <summary>The texts, pictures and requests that the windows of a search share.</summary>
static class SearchUtil
{
    public const string Templates = "2D/Prefab/MaterialSearch/Ver3/";
    const string Bundle = "MaterialSearch";
    const int Read = 3;

    public static daSearchMaterial Store => DataManager.search;
    public static PlayerInfo Player => DataManager.user.player!;
    public static long Gold => Player.GetItemNum((int)ItemCode.GOLD);

    public static void Play(string sound) => SoundManager.GetSePlayer().PlaySE(sound);
    public static int Remaining(SearchMaterialList search) => Math.Max(0, search.end_time - DataManager.getServerTime());
    public static string Clock(int seconds) => $"{seconds / 3600,2}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}";
    public static string Red(string text) => $"[c][CD143C]{text}[/c][-]";

    public static string Length(IntervalIdType interval)
    {
        var (hours, minutes) = Math.DivRem(Store.GetExplorerTimeMin(interval), 60);
        return (hours > 0 ? $"{hours}小時" : "") + (minutes > 0 ? $"{minutes}分" : "");
    }

    public static void ShowAreaIcon(this Picture picture, SearchAreaData? area) =>
        picture.LoadTextureFromBundle(Bundle, area?.img_id is { Length: > 0 } icon ? icon : AreaIconDefaultTextureName);

    public static void ShowAreaGround(this Picture picture, SearchAreaData? area) =>
        picture.LoadTextureFromBundle(Bundle, area?.AreaBgBundleName ?? "search_area_EventBG_blank");

    public static string ItemName(TreasureKind kind, int id, int amount) => ItemTreasureBox.GetIconName(kind, id, amount).itemName;

    /// <summary>Explains a screen until the player has once confirmed it.</summary>
    public static void ExplainOnce(SceneObject parent, string key, string title, string text)
    {
        if (LocalSettings.GetInt(key) != Read)
            PanelCommonDialog.Ask(parent, text, _ => LocalSettings.Set(key, Read), title: title, titleType: PanelCommonDialog.TitleType.CommonBase);
    }

    public static void ShowError(string text, Action? read = null) => SequenceManager.SetErrorWindow(_ => read?.Invoke(), text, "OK");

    /// <summary>Starts a search, helped by the friends who are in its area.</summary>
    public static void Depart(this Component asker, SearchMaterialList plan, IntervalIdType interval, Action<DP_RESULT> then)
    {
        Store.GetSameAreaFriend(plan.location, out var first, out var second);
        asker.Request(answer => DataManager.accessor.searchEntry(answer, plan.explorer_id, plan.location, plan.card_idx, interval, first, second, plan.pickup ? 1 : 0), result =>
        {
            if (result == DP_RESULT.OK)
            {
                foreach (var uid in new[] { first, second }.Where(static uid => uid > 0))
                    Store.useHelper(uid);
                Play("SE_TANSAKU_DEPARTURE");
            }
            then(result);
        });
    }
}
