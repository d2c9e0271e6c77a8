/*
 * Checks that a friend row which is filled again while it shows the title doesn't jump back to the
 * comment.
 */
namespace Veylorn.Tests;

public sealed class FriendRowTests : ServerTest
{
    sealed class Page : FriendPage
    {
        public override SeqFriend.PageType Type => SeqFriend.PageType.Manage;
    }

    /// <summary>All rows change together between comment and title, also those that scrolling has filled anew.</summary>
    [Fact]
    public void A_row_with_another_friend_keeps_its_turn()
    {
        var page = new SceneObject("Page", Stage.Root).Add<Page>();
        var row = Resources.Instantiate<FriendListItem>("2D/Prefab/Friend/FriendPageRow", page.Object)!;
        row.SetInfo(page, new() { name = "琥珀" });
        Stage.WaitUntil(() => !ShowsComment());

        row.SetInfo(page, new() { name = "月見草" });

        // The stage doesn't run after the second SetInfo, so this is the state that SetInfo itself
        // leaves.
        Assert.False(ShowsComment());

        // The search includes inactive objects, as the comment is hidden during the title's turn.
        bool ShowsComment() => row.Object.GetBelow<FriendCommentsInfo>(inactive: true)!.Object.Active;
    }
}
