/*
 * Fills DataManager with a small furniture catalogue, its shop offers, one owned piece and a
 * headquarters near its next rank, then opens PanelInteriorWindow on that data. The three tables
 * are joined by the group_id and variation_id that each row repeats, so a change to one piece must
 * be made in each table. All data is written before the window is created.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>A small catalogue for the furniture window: a timed offer, a sold out one, one that raises the rank, and one with a condition.</summary>
public static class SampleFurniture
{
    public static PanelInteriorWindow Open(SceneObject root, HeadquartersManager.ModeHeadquarters mode)
    {
        // Offers are timed around this one reading: pid 2 began 60 seconds ago, pid 3 ends in an
        // hour, and pid 4 begins only in an hour.
        var now = DataManager.getServerTime();
        DataManager.headquartersInterior.FromJSONDictionary(SampleWorld.Read("""
            {"interior_group": [{"id":1,"name":"椅子","type":0}, {"id":2,"name":"長桌","type":0}, {"id":3,"name":"掛畫","type":2}],
             "interior": [
               {"id":11,"group_id":1,"variation_id":1,"name":"橡木","width":1,"height":1,"limit":1,"growth_pt":5},
               {"id":12,"group_id":1,"variation_id":2,"name":"白樺","width":1,"height":1,"limit":2,"growth_pt":50,"text":"坐下就不想起來。"},
               {"id":13,"group_id":1,"variation_id":3,"name":"祭典","width":3,"height":2,"limit":2,"growth_pt":50,"rarity":2,"flag":2,"elevation":0.5},
               {"id":21,"group_id":2,"variation_id":1,"name":"宴會","width":4,"height":2,"limit":1},
               {"id":31,"group_id":3,"variation_id":1,"name":"風車","width":2,"limit":1}]}
            """));
        // The doubled braces insert values; single ones stay part of the JSON.
        DataManager.headquartersInteriorShop.FromJSONDictionary(SampleWorld.Read($$"""
            {"interior_shop": [{"tab_id":1, "shop_data": [
              {"pid":1,"id":11,"group_id":1,"variation_id":1,"price":100},
              {"pid":2,"id":12,"group_id":1,"variation_id":2,"price":300,"start":{{now - 60}}},
              {"pid":3,"id":13,"group_id":1,"variation_id":3,"price":1200,"end":{{now + 3600}},"condition":"hq_rank","condition_param1":4},
              {"pid":4,"id":21,"group_id":2,"variation_id":1,"price":100,"start":{{now + 3600}}},
              {"pid":5,"id":31,"group_id":3,"variation_id":1,"price":100}]}]}
            """));
        // Owning 1 of id 11 reaches its limit of 1, which makes pid 1 the sold out offer.
        DataManager.headquarters.userInterior.FromJSONDictionary(SampleWorld.Read("""{"max":99,"list":[{"id":11,"group_id":1,"variation_id":1,"val":1}]}"""));
        // With 60 of 100 points, the 50 of id 12 lead past the next rank (110), the 5 of id 11 do
        // not (65). Level 2 is also below the 4 in pid 3's condition.
        var home = DataManager.headquarters.home;
        (home.lv, home.disp_growth_pt, home.next_growth_pt) = (2, 60, 100);

        var window = PanelInteriorWindow.Create(root)!;
        window.Initialize(root3D: null);
        window.BringIn(mode, doTweenAnimation: true);
        return window;
    }
}
