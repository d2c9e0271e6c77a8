namespace Veylorn;

/// <summary>All that a box of chance may hold. It opens when it is filled, and closes itself.</summary>
public sealed class DropItemDetailsDialog : AnswerWindow<bool>
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/DropItemDetailsDialog";

    [Ui] Grid _grid;

    public void Initialize(RandomDropBox dropData, CardResourceManager? resourceManager, Texture? dummyIcon, Action? closeCallback)
    {
        BringIn(_ =>
        {
            closeCallback?.Invoke();
            Dismiss(true);
        });
        foreach (var item in dropData.GetItemList(containChildren: true) ?? [])
            Resources.Instantiate<DropItemDetailsIcon>(DropItemDetailsIcon.TemplatePath, _grid.Object)?.Initialize(item, resourceManager, dummyIcon);
        _grid.Reposition();
    }

    protected override void Back() => Answer(false, "SE_CANCEL");
    protected override void Close() => Back();
}
