using static Veylorn.daSearchMaterial;

namespace Veylorn;

/// <summary>The texts, pictures and requests that the windows of a search share.</summary>
static class SearchUtil
{
    public const string Templates = "2D/Prefab/MaterialSearch/Ver3/", Bundle = "MaterialSearch";
    const string _SearchAreaBGBlank = "search_area_EventBG_blank";
    const int Read = 3;

    public static daSearchMaterial Store => DataManager.search;
    public static PlayerInfo Player => DataManager.user.player!;
    public static long Gold => Player.GetItemNum((int)ItemCode.GOLD);

    public static int Remaining(SearchMaterialList search) => Math.Max(0, search.end_time - DataManager.getServerTime());
    public static string Clock(int seconds) => $"{seconds / 3600,2}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}";

    public static string Length(IntervalIdType interval)
    {
        var (hours, minutes) = Math.DivRem(Store.GetExplorerTimeMin(interval), 60);
        return (hours > 0 ? $"{hours}小時" : "") + (minutes > 0 ? $"{minutes}分" : "");
    }

    public static void ShowAreaIcon(this Picture picture, SearchAreaData? area) => picture.Show(area?.img_id, AreaIconDefaultTextureName);
    public static void ShowAreaGround(this Picture picture, SearchAreaData? area) => picture.Show(area?.AreaBgBundleName, _SearchAreaBGBlank);

    static void Show(this Picture picture, string? name, string otherwise)
    {
        if (!picture.LoadTextureFromBundle(Bundle, name ?? ""))
            picture.LoadTextureFromBundle(Bundle, otherwise);
    }

    /// <summary>A material for characters says for which job it is.</summary>
    public static string ItemName(TreasureKind kind, int id, int amount) => ItemTreasureBox.GetIconName(kind, id, amount).itemName
        + (kind == TreasureKind.chara_rf && DataManager.chara.getReinforce(id) is { } material
            && ItemTreasureBox._jobTypeName.ElementAtOrDefault((int)material.jobtype) is { } job ? $"({job})" : "");

    /// <summary>Explains a screen until the player has once confirmed it.</summary>
    /// <param name="sound">For a screen that no tap has just opened.</param>
    public static void ExplainOnce(SceneObject parent, string key, string title, string text, string sound = "")
    {
        if (LocalSettings.GetInt(key) == Read)
            return;
        if (sound.Length > 0)
            Sfx.Play(sound);
        PanelCommonDialog.Ask(parent, text, _ => LocalSettings.Set(key, Read), title: title, titleType: PanelCommonDialog.TitleType.CommonBase);
    }

    /// <summary>A request about searches. The tutorial has no way on from one that is refused.</summary>
    public static void Ask(this Component asker, Action<Action<DP_RESULT>> send, Action<DP_RESULT> then) =>
        asker.Request(send, result => then(result == DP_RESULT.OK || !SequenceManager.IsTutorial() ? result : throw new ReturnToTitleException()));

    public static void ShowError(string text, Action? read = null) => SequenceManager.SetErrorWindow(_ => read?.Invoke(), text, "OK");

    /// <summary>Starts a search, helped by the friends who are in its area.</summary>
    public static void Depart(this Component asker, SearchMaterialList plan, IntervalIdType interval, Action<DP_RESULT> then)
    {
        Store.GetSameAreaFriend(plan.location, out var friendUid1, out var friendUid2);
        asker.Ask(answer => DataManager.accessor.searchEntry(answer, plan.explorer_id, plan.location, plan.card_idx, interval, friendUid1, friendUid2, plan.pickup ? 1 : 0), result =>
        {
            if (result == DP_RESULT.OK)
            {
                foreach (var uid in new[] { friendUid1, friendUid2 }.Where(static uid => uid > 0))
                    Store.useHelper(uid);
                Sfx.Play("SE_TANSAKU_DEPARTURE");
            }
            then(result);
        });
    }
}
