using Veylorn.Engine;

namespace Veylorn.Tests;

public class ClickWatchTests
{
    /// <summary>d and u: the button goes down or up (D: outside the window). 0 and 1: somebody looks and sees it up or down.</summary>
    [Theory]
    [InlineData("0 du 0 0", 1)]
    [InlineData("d 0 u 0", 1)]
    [InlineData("du 0 du 0", 2)]
    [InlineData("d 1 u 0 0", 0)]
    [InlineData("1 du 0 0", 0)]
    [InlineData("1 d 1 0 u 0", 0)]
    [InlineData("D 0 u 0", 0)]
    [InlineData("d 0 0 0 u 0", 0)]
    [InlineData("dudu 0", 2)]
    [InlineData("dud 1 u 0 0", 1)]
    [InlineData("d 1 udu 0 0", 1)]
    public void Clicks_that_nobody_saw_are_found_once(string story, int missing)
    {
        var watch = new ClickWatch();
        var found = 0;
        foreach (var step in story.Where(step => step != ' '))
            if (step is '0' or '1')
                found += watch.CountMissing(isDown: step == '1');
            else
                watch.Hear(step != 'u', step == 'd');
        Assert.Equal(missing, found);
    }
}
