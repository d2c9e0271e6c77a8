/*
 * Checks where the view's middle comes to rest so that places stay visible without leaving the
 * reach of the map picture.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>Where an area's map stops beside the party.</summary>
public sealed class RestingViewTests
{
    static readonly Vector2 Screen = new(960, 640), Reach = new(160, 160);

    [Fact]
    public void A_place_and_its_sign_under_the_upper_buttons_come_out_if_the_picture_reaches_far_enough()
    {
        Vector2 harbour = new(300, -220), tower = new(350, 15);

        var middle = RestingView.Near(harbour, [harbour, tower], Reach, Screen, tower);

        // Both ranges together leave middle.Y between -45 and -20.
        Assert.InRange(tower.Y - middle.Y, -200, 60);
        Assert.InRange(harbour.Y - middle.Y, -200, 60);
        Assert.Equal(new(0, 0), RestingView.Near(default, [default], Reach, Screen));
        // With no places to show, the harbour is simply cut to the reach of 160.
        Assert.Equal(new(160, -160), RestingView.Near(harbour, [], Reach, Screen));
    }
}
