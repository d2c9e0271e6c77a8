/*
 * Turns the year and month drums of the age dialog and checks that a month still to come is
 * replaced by the present one.
 */
namespace Veylorn.Tests;

public sealed class AgeDialogTests : ServerTest
{
    [Fact]
    public void The_drums_give_a_date_that_is_not_yet_to_come()
    {
        var today = DataManager.getDateTime(DataManager.getServerTime());
        (int, int)? answer = null;
        PanelAgeAttestation.Create(Stage.Root)!.SetCommonDrumDialog(birth => answer = birth, "", (today.Year - 1, 11));

        // December of last year is allowed. Only the change to this year can put it in the future,
        // so the month is picked first.
        Pick("_txtButtonSelect2", "12月");
        Assert.Equal("12月", Stage.TextOf("_txtButtonSelect2"));
        Pick("_txtButtonSelect1", $"{today.Year}年");
        Stage.Tap("OK");
        Assert.Equal((today.Year, today.Month), answer);
    }

    /// <summary>The first tap turns the drum, the second chooses.</summary>
    void Pick(string button, string choice) => Stage.Run(30).Tap(button).Run(60).Tap(choice).Run(60).Tap(choice).Run(60);
}
