/*
 * Shows a sortie's battle, its enemy panel and the result of the last one. The battle and the
 * result need pictures that load over several frames, so they run as routines on a GalleryScene
 * component, which is used here only to carry them. Both routines load first and build their
 * window afterwards.
 */
using System.Collections;
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Sorties =
    [
        new("sortie-crowd", root => root.Add<GalleryScene>().StartRoutine(FullSortie(root))) { Moments = [200, 700] },
        new("sortie-enemy", root => Make<SortieEnemyInfo>("Sortie/SortieEnemyInfo", root).SetInfo(90005, "牧霧狼", "霧的彼端")),
        new("sortie-last-result", root => root.Add<GalleryScene>().StartRoutine(LastResult(root))) { IsReady = static () => World.Find<PanelSortieLoginResult>()?.IsWindowOpen == true },
    ];

    static IEnumerator LastResult(SceneObject root)
    {
        // Yielding the wait lets the load finish before Asset is read below. Until the page exists
        // and its window is open, IsReady stays false and no picture is taken.
        var grade = new AssetWait<Texture>(UtilSortie.Folder, UtilSortie.GetEvaluationTextureFileName(SortieEvaluation.SSS_P));
        yield return grade;
        var navigator = new AssetWait<Texture>("Trimmed_Whole", $"cha_2d_whole_{UtilSortie.NaviCharaCid:D5}");
        yield return navigator;
        var page = Make<PanelSortieLoginResult>("Sortie/PanelSortieLoginResult", root);
        page.Fill("1月1日～1月7日", 1_234_567, 12, grade.Asset, navigator.Asset, "上回的出擊辛苦了！");
        page.BringIn();
    }

    /// <summary>The most that a sortie can show: a hundred against ninety, over the longest chain. No player of the sample world has so many.</summary>
    static IEnumerator FullSortie(SceneObject root)
    {
        const int Enemy = 90001, Enemies = 90, Ground = 2, Chain = 30;
        var pictures = root.Add<CharaTexManager>();
        SortieCharaInfo[] members = [.. DataManager.user.player!.card!.Take(UtilSortie.JoinNumMax).Select(static card => new SortieCharaInfo(card, null, 1, card.ID, false, false, 0))];
        // Everyone who takes part needs a sortie picture, the enemy included. The larger face and
        // body are requested below only for the first thirty members, who form the chain, and for
        // the navigator.
        foreach (var cid in members.Select(static member => member.cid).Append(Enemy))
            pictures.LoadRequest(CharaTexManager.TextureType.Sortie, cid);
        foreach (var cid in members.Take(Chain).Select(static member => member.cid).Append(UtilSortie.NaviCharaCid))
            pictures.LoadExtraCharaFaceAndBody(cid);
        yield return new AssetWait<Texture>("Battle_BG", GroundManager.BGAssetBundleName_BGTexture(Ground));
        // The requests above only queue files. The battle is built once the queue is empty,
        // because it is handed the same picture manager.
        yield return Wait.For(static () => !AssetBundleManager.Get().isLoadRequestFile());
        var show = Make<SortieBattleManager>("Sortie/SortieBattle", root);
        // The chain is given as the indices 0 to 29, which match the members whose face and body
        // were requested.
        show.Initialize(pictures, Enemy, members, [.. Enumerable.Range(0, Chain)], UtilSortie.NaviCharaCid, SeqSortie.IsSpCutin, root, root, root, Ground, Enemies);
        yield return show.BattleCoroutine();
    }
}
