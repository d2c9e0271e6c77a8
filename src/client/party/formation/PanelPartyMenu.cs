namespace Veylorn;

/// <summary>The windows that ask before a party is cleared or copied. The party list does the work.</summary>
public sealed partial class PanelPartyMenu : Component
{
    public enum WindowType { Reset, Copy, Max }

    /// <summary>By <see cref="WindowType"/>.</summary>
    [Ui] PartyMenuWindow[] _children;

    WindowType _windowType;

    public void Initialize(PartyManager model, PanelPartyList partyList, int partyIndex, WindowType windowType) =>
        _children[(int)(_windowType = windowType)].Open(model, partyList, partyIndex);

    public bool IsOpenWindow() => Array.Exists(_children, window => window.IsOpen());
    public void CloseCurrentWindow() => _children[(int)_windowType].Dismiss(destroy: false);
    public void ResetCurrentWindow() => _children[(int)_windowType].ResetDecide();
}
