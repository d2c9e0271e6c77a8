/*
 * Types an ID and a password into PanelTransAccount and checks that the ID field keeps its whole
 * text and that the start button is enabled only for a password it accepts: 12 characters pass, 13
 * or a hyphen don't.
 */
namespace Veylorn.Tests;

public sealed class TakeOverTests : ServerTest
{
    [Theory]
    [InlineData("a1b2c3", "secret", true)]
    [InlineData("a1t6r9e4j7r8m0a6k3a6g1", "secret123456", true)]
    [InlineData("a1b2c3", "secret1234567", false)]
    [InlineData("a1b2c3", "sec-ret", false)]
    public void Nothing_that_is_typed_gets_lost(string id, string password, bool canStart)
    {
        var panel = PanelTransAccount.Create(Stage.Root, _ => { })!;
        panel.BringIn();
        Stage.Run(20).Tap("_inputID").Type(id).Tap("_inputPassword").Type(password);

        Assert.Equal(id, panel.Object.Find("_inputID")!.Get<InputField>()!.Value);
        Assert.Equal(canStart, panel.Object.Find("_btnGameStart")!.Get<Button>()!.IsEnabled);
    }
}
