/*
 * Dresses one board with its stars, its background and a paper in each slot that has a target.
 * Taps on a paper or the treasure go back to the owner.
 */
namespace Veylorn;

/// <summary>The board of one difficulty, with a paper for each target.</summary>
public sealed class TotalWarTargetBoardItem : Component
{
    static readonly string[] Boards = ["field_board_01", "field_board_01", "field_board_02", "field_board_02", "field_board_03"];

    [Ui] SceneObject[] _nullTotalWarTargetPaperItem, _nullDifficulty;
    [Ui] Sprite[] _spriteStar;
    [Ui] Picture _board;

    PanelTotalWarTargetSelect _owner;

    public void Initialize(PanelTotalWarTargetSelect owner, TotalWarTargetInfo[] targets, int index, bool isRare)
    {
        _owner = owner;
        // A missing count gives 0 and leaves the stars off; a count of 3 lights places 0 to 2.
        var stars = DataManager.gameinfo.totalWar?.start_cnt?.ElementAtOrDefault(index) ?? 0;
        foreach (var (at, star) in _spriteStar.Index())
            star.SpriteName = at < stars ? "field_star_on" : "field_star_off";
        _nullDifficulty[index].Active = true;
        _board.LoadTextureFromBundle(PanelTotalWar.BundleFolder, Boards[index], Object);
        // Zip leaves surplus slots empty. Surplus targets get no paper but stay in the group that
        // the details turn through.
        foreach (var (slot, target) in _nullTotalWarTargetPaperItem.Zip(targets))
        {
            target.isRare = isRare;
            PanelTotalWar.Create<TotalWarTargetPaperItem>("TotalWarTargetPaperItem", slot).Initialize(target, () => owner.ExecutePaperItem(target, targets));
        }
    }

    void OnTapTreasure() => _owner.ShowTreasureDialog();
}
