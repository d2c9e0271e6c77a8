/*
 * Follows a link from the lottery page to a second page, opens the odds there and closes them,
 * expecting the second page again and not the first. Answers supplies both pages.
 */
namespace Veylorn.Tests;

public sealed class LotteryLinkTests : PageTest
{
    public LotteryLinkTests() => Artwork.Pictures = static path => new(path, 1, 1);

    public override void Dispose()
    {
        base.Dispose();
        // The picture source is static, so it is put back for later tests.
        Artwork.Pictures = static _ => null;
    }

    [Fact]
    public void After_the_odds_the_player_is_on_the_page_to_which_a_link_has_led()
    {
        Answers["/web/gacha"] = """<a class="button" href="/web/gacha/more">more</a>""";
        Answers["/web/gacha/more"] = """<a class="button" href="game:ShowGachaInfo?web/info">odds</a>""";
        Stage.Load("Lottery");
        Tap("more");
        Tap("odds");
        Stage.WaitUntil(() => Stage.Sees("消息"), Patience).Tap("_closeButton").WaitUntil(() => Stage.Sees("odds"), Patience);

        void Tap(string link) => Stage.WaitUntil(() => Stage.Reaches(link), Patience).Tap(link);
    }
}
