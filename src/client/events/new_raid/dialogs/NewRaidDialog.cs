namespace Veylorn;

/// <summary>A window of the new raid that answers once and then leaves by itself. The back key closes it.</summary>
public abstract class NewRaidDialog<T> : AnswerWindow<T>
{
    protected void Open(Action<T>? callback) => BringIn(answer =>
    {
        Dismiss(destroy: true);
        callback?.Invoke(answer);
    });

    protected override void Back() => Close();
}
