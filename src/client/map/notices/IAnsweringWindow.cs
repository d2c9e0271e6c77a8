namespace Veylorn;

/// <summary>A window that answers once and stays until whoever opened it dismisses it.</summary>
public interface IAnsweringWindow
{
    void BringIn(Action<bool>? callback);
    void Dismiss(bool destroy);
}
