/*
 * Lays out the furniture catalogue in sheets of five columns and three rows. For a sheet, the
 * templates are read from the world folder, parts of one design are grouped, and the groups that
 * belong to the sheet go to ShowFurniture. That method builds a stand for the group and gives it
 * its own camera, which draws into one cell of the screen, so the grid is made of viewports and
 * not of positions on a panel.
 */
using System.Numerics;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// Room for 5 * 3 * 7 = 105 groups; those beyond that are not shown unless FurnitureSheets
    /// grows.
    /// </summary>
    const int FurnitureColumns = 5, FurnitureRows = 3, FurnitureSheets = 7;

    /// <summary>The whole catalogue, a sheet at a time: pieces on their own, designs on a bare room.</summary>
    static IEnumerable<Exhibit> Furniture => Enumerable.Range(0, FurnitureSheets).Select(static sheet => new Exhibit($"furniture-{sheet + 1}", root =>
    {
        // Names ending in _L, _R or _C lose that ending, so Wall_L and Wall_R form the group Wall.
        // Ordinal sorting keeps a group on the same sheet under any culture.
        var models = new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).Furniture.Templates()
            .GroupBy(static model => model.Name is [.. var design, '_', 'L' or 'R' or 'C'] ? design : model.Name).OrderBy(static model => model.Key, StringComparer.Ordinal);
        foreach (var (index, parts) in models.Skip(sheet * FurnitureColumns * FurnitureRows).Take(FurnitureColumns * FurnitureRows).Index())
            ShowFurniture(root, index, parts);
    }));

    static void ShowFurniture(SceneObject root, int index, IEnumerable<(string Name, string Text)> parts)
    {
        // Dividing by root.Scale cancels the scale of the root, so models keep their real size.
        // Stands are 100 apart, farther than the camera's far limit of 60.
        var stand = new SceneObject("Stand", root);
        (stand.LocalScale, stand.Position) = (Vector3.One / root.Scale, new(100 * (index % FurnitureColumns), 100 * (index / FurnitureColumns), 0));
        foreach (var (name, text) in parts)
            ((SceneObject)(BundleFile.OfText(name, text) with { Type = BundleAsset.Template }).Open()!).SetParent(stand);
        stand.Find("Item_Outside")?.Active = false;
        stand.SetLayer(Layers.Of("Effect"));
        // Measured after Item_Outside is switched off, because inactive objects are left out and
        // would otherwise widen the view.
        var bounds = SceneObjectUtil.CalcObjectEdgeBounds(stand, includeInactive: false);
        var camera = new SceneObject("Eye", stand) { LocalAngles = new(22, 200, 0) }.Add<Camera>();
        // Backs away from the centre by 1.7 times the diagonal, so large and small pieces fill
        // their cells alike.
        camera.Object.Position = bounds.Center - camera.Object.Forward * bounds.Size.Length() * 1.7f;
        camera.Layers = Layers.Mask("Effect");
        camera.Depth = 100 + index;
        camera.FieldOfView = 30;
        camera.Near = 1;
        camera.Far = 60;
        camera.Background = Color.Parse("D8CFB0");
        // Viewports count from the bottom, hence the 1 - row. Index 7 is column 2, row 1: x = 0.4,
        // y = 1 - 2/3 = 0.33, 0.2 wide and 0.33 high.
        camera.Viewport = new((float)(index % FurnitureColumns) / FurnitureColumns, 1 - (index / FurnitureColumns + 1f) / FurnitureRows, 1f / FurnitureColumns, 1f / FurnitureRows);
    }
}
