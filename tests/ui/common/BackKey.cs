namespace Veylorn.Tests;

static class BackKey
{
    /// <summary>One frame in which every window hears of the back key.</summary>
    public static Stage PressBack(this Stage stage)
    {
        SequenceManager.SetAndroidBack(true);
        stage.Run();
        SequenceManager.SetAndroidBack(false);
        return stage;
    }
}
