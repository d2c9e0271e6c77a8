namespace Veylorn;

/// <summary>Counts the rewards of the story's route that the player has earned and not taken.</summary>
public sealed class ButtonRouteMap : Component
{
    [Ui] SceneObject _nullCounter;
    [Ui] Label _counter;

    int _notReceivedNum;

    static int Waiting => DataManager.storyBuff.currentClearedNum - DataManager.storyBuff.currentReceivedNum;

    public void Initialize()
    {
        _notReceivedNum = Waiting;
        _nullCounter.Active = _notReceivedNum >= 1;
        _counter.Text = StringUtil.IntToString(_notReceivedNum);
    }

    protected override void OnFrame()
    {
        if (_notReceivedNum != Waiting)
            Initialize();
    }
}
