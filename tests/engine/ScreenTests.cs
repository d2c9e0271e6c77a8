/*
 * Checks how Screen fits its picture into a window and halves the space left over.
 */
using Veylorn.Engine;

namespace Veylorn.Tests;

public class ScreenTests
{
    [Theory]
    [InlineData(960, 640, 960, 640, 0, 0)]
    [InlineData(1366, 768, 1366, 768, 0, 0)]
    [InlineData(1500, 640, 1138, 640, 181, 0)]
    [InlineData(900, 1000, 900, 600, 0, 200)]
    public void Very_wide_and_tall_windows_show_the_picture_in_their_middle(int window, int windowHeight, int width, int height, int beside, int above)
    {
        // In 1500 by 640 the picture gets 1138, and (1500 - 1138) / 2 = 181 remains on either
        // side.
        Screen.Fill(window, windowHeight);
        Assert.Equal((width, height, (beside, above)), (Screen.Width, Screen.Height, Screen.Margin));
        // Screen is static, so the last size would otherwise stay for other tests.
        Screen.Fill(960, 640);
    }
}
