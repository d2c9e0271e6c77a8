/*
 * Turns a vignette's link and parameters into a change of scene, a shop tab or a web page. Follow
 * matches the pair from top to bottom, and each destination that has a mode or tab gets it before
 * the scene changes, through SeqLottery or clientData.showShopType. A pair that matches no case is
 * ignored.
 */
using static Veylorn.ClientData;

namespace Veylorn;

/// <summary>The links of vignettes that lead to the same place from every home.</summary>
public static class VignetteLinks
{
    /// <summary>
    /// Each kind becomes a whole link, "Event" for example "quarn:GoEventArea", and only an exact
    /// match counts.
    /// </summary>
    static readonly string[] AreaLinks =
        [.. new[] { "Event", "Legend", "Collabo", "Week", "Challenge", "Past", "GrandSaga", "MiraEpisode", "Anniversary", "Specified" }.Select(kind => $"quarn:Go{kind}Area")];

    /// <summary>An unknown link, or one that lacks its parameters, leads nowhere.</summary>
    public static void Follow(VignetteData data, SceneObject home)
    {
        switch (data.link, data.param)
        {
            case (_, { } place) when AreaLinks.Contains(data.link):
                SequenceManager.GoToPlaceWithEventAreaID(place.area_id, place.place_id, data.event_area_name);
                break;
            // Missing parameters are allowed here, unlike in the case above. The lottery of a
            // place opens only if its area is enabled and not capped and the place is enabled; in
            // every other case the global lottery opens.
            case ("quarn:GoGacha", var bar):
                if (bar is not null && DataManager.map.getAreaInfo(bar.area_id) is { enable: true } area && !area.isCapped() && area.getPlace(bar.place_id) is { enable: true })
                    SeqLottery.SetAreaPlaceMode(bar.area_id, bar.place_id);
                else
                    SeqLottery.SetGlobalMode();
                SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
                break;
            // The type decides for rings: 2 leads to the ring lottery, 0 to the ring tab and 1 to
            // the sphere tab. Another type, or none, leads nowhere.
            case ("quarn:GoRing", { type: 2 }):
                SeqLottery.SetRingMode(SeqLottery.RingMode.RingGacha);
                SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
                break;
            case ("quarn:GoRing", { type: 0 }):
                GoShop(ShopToggleType.Ring);
                break;
            case ("quarn:GoRing", { type: 1 }) or ("quarn:GoSphereShop", _):
                GoShop(ShopToggleType.Sphere);
                break;
            case ("quarn:GoShop", _):
                GoShop(ShopToggleType.None);
                break;
            case ("quarn:GoWeb", { } page):
                NativePlugin.OpenPage(page.url);
                break;
            case ("event_web", { } page):
                MapCommonUtil.CreateWeb(home, "【公告】", DataAccessor.getWebURL2(page.url), DataManager.session.setNewsShown, false);
                break;
        }
    }

    static void GoShop(ShopToggleType tab)
    {
        DataManager.clientData.showShopType = tab;
        SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop);
    }
}
