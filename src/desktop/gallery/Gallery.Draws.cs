/*
 * Shows the bar for choosing a place to draw and the forge effect, the latter at three moments of
 * its run.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Draws =
    [
        new("draw-taverns", root =>
        {
            // The bar is given only ids, so the areas must be loaded from worldinfo.json first;
            // then the places of area 1 are enabled.
            DataManager.map.createAreaInfo((Dictionary<string, object?>)Json.Deserialize(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "world", "worldinfo.json")))!);
            DataManager.map.getAreaInfo(1)!.places.ForEach(static place => place.enable = true);
            Make<PanelSelectBar>("Lottery/Panel_SelectBar", root).Init(root, worldID: 1, curAreaID: 1, curPlaceID: 1);
        }),
        new("draw-forge", root => Make<EffectAlchemy>("Effect/Prefab/UE_Weapon_gacha", root).Play(1)) { Moments = [30, 46, 170] },
    ];
}
