namespace Veylorn;

/// <summary>The page for how the last sortie ended.</summary>
public sealed class PanelSortieLoginResult : SortieLoginPage
{
    /// <summary>No answer of the server tells of a past sortie, so there is never anything to show.</summary>
    public bool InitResult() => false;
}
