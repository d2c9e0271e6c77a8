namespace Veylorn;

/// <summary>Sells more room for cards.</summary>
[Unbuilt("the sale")]
public sealed partial class PanelStorageExpansionSelect : Component
{
    public const string TemplatePath = "2D/Prefab/Shop/CardStorageExpansion/Panel_StorageExpansionSelect";

    /// <param name="closeCallback">Learns whether there is more room now; the dialog ends by itself.</param>
    public void ShowStorageExpansionDialog(Action<bool>? closeCallback)
    {
        Log.Unbuilt();
        closeCallback?.Invoke(false);
        Object.Destroy();
    }
}
