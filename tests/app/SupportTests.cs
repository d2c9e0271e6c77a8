/*
 * Checks that ExceptionHandler fills the two labels below its panel from AppInit's static texts
 * and places the origin under the message. The labels exist before the handler is added.
 */
namespace Veylorn.Tests;

public class SupportTests : RecordTest
{
    [Fact]
    public void The_last_exception_stands_above_its_origin()
    {
        (AppInit.logMsg, AppInit.stackMsg) = ("Exception: lost", "at home");
        var panel = new SceneObject("Panel");
        var message = AddLabel("ExceptionLabel");
        var origin = AddLabel("ExceptionStack");
        panel.Add<ExceptionHandler>();
        World.RunFrame(0.03f);
        Assert.Equal(("Exception: lost", "at home"), (message.Text, origin.Text));
        // Y grows upwards, so the smaller value is the lower label.
        Assert.True(origin.Object.LocalPosition.Y < message.Object.LocalPosition.Y);
        panel.DestroyNow();

        Label AddLabel(string name)
        {
            var child = new SceneObject(name);
            child.SetParent(panel);
            return child.Add<Label>();
        }
    }
}
