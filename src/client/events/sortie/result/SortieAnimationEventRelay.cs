namespace Veylorn;

/// <summary>Passes the beats of the grade's clips on to the result.</summary>
public sealed class SortieAnimationEventRelay : Component
{
    public ISortieResultMessageTarget? resultReceiver { get; set; }

    void OnAnimationEvent_Result(string paramStr)
    {
        if (paramStr == "Shake")
            resultReceiver?.ProcessOnShake();
    }
}
