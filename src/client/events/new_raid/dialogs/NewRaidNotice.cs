namespace Veylorn;

/// <summary>A window of the new raid that is only read.</summary>
public abstract class NewRaidNotice : NewRaidDialog<bool>
{
    protected void Open(Action? callback) => base.Open(_ => callback?.Invoke());
    protected override void Close() => Ok();

    protected override void Ok()
    {
        if (!IsPlayingTween)
            Answer(true);
    }
}
