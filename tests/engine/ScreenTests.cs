using Veylorn.Engine;

namespace Veylorn.Tests;

public class ScreenTests
{
    [Theory]
    [InlineData(854, 640, 854, 0)]
    [InlineData(1366, 768, 1366, 0)]
    [InlineData(1500, 640, 1138, 181)]
    public void The_picture_keeps_its_height_in_very_wide_windows(int window, int height, int width, int margin)
    {
        Screen.Fill(window, height);
        Assert.Equal((width, height, margin), (Screen.Width, Screen.Height, Screen.Margin));
        Screen.Fill(960, 640);
    }
}
