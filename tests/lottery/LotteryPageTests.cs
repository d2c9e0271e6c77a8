/*
 * Checks the lottery's pure rules with fixed inputs: how link queries become requests, which
 * opening a draw gets and where cards stand.
 */
using System.Numerics;
using static Veylorn.LotteryRequest;
using static Veylorn.SeqReward;

namespace Veylorn.Tests;

public class LotteryPageTests : RecordTest
{
    /// <summary>
    /// The first query loses the fields used only for the question; the advert's is forwarded
    /// unchanged, even its text and empty part.
    /// </summary>
    [Theory]
    [InlineData("text=a&stone=true&it=5&ii=0&tc=5&ctxt=1&c=1&t=57&gacha_id=3", "c=1&t=57&gacha_id=3", false)]
    [InlineData("bare&&a=b=c&text=a=b&t=58", "bare&&a=b=c&text=a=b&t=58", true)]
    public void A_draw_forwards_what_is_not_for_the_question(string query, string forwarded, bool isAdvert) =>
        Assert.Equal((forwarded, isAdvert), (OfDraw(query).Query, OfDraw(query).IsAdvert));

    /// <summary>
    /// A query without a type counts as an exchange for cards.
    /// </summary>
    [Theory]
    [InlineData("id=1", WebRequestType.TokenCard)]
    [InlineData("type=item&type=chara_lb", WebRequestType.TokenCard)]
    [InlineData("type=stone", WebRequestType.TokenItem)]
    public void Only_an_exchange_for_cards_needs_room(string query, WebRequestType kind) => Assert.Equal(kind, OfToken(query, isSubjugation: false).Kind);

    /// <summary>
    /// For rarity 6 without a legend, the roll decides: 74 gives one figure, 75 both.
    /// </summary>
    [Theory]
    [InlineData(3, true, 39, GachaEffectType.Regend)]
    [InlineData(5, true, 40, GachaEffectType.Aldra)]
    [InlineData(6, false, 74, GachaEffectType.Aldra)]
    [InlineData(6, false, 75, GachaEffectType.Both)]
    [InlineData(5, false, 49, GachaEffectType.Tofla)]
    [InlineData(4, false, 49, GachaEffectType.None)]
    public void Rare_cards_are_announced(int rarity, bool isLegend, int roll, GachaEffectType opening) => Assert.Equal(opening, DrawOpening(rarity, isLegend, roll));

    /// <summary>
    /// Eleven cards split into six and five, 150 apart: place 5 ends the upper row at 375, and
    /// place 6 starts the lower at -300.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 0, 1)]
    [InlineData(1, 2, 90, 5, 1)]
    [InlineData(5, 11, 375, 108.5f, 0.8f)]
    [InlineData(6, 11, -300, -100.5f, 0.8f)]
    public void Small_cards_stand_in_two_centred_rows(int place, int count, float x, float y, float scale) =>
        Assert.Equal((new Vector2(x, y), scale), PanelGetCardList.PlaceOnPage(place, count));
}
