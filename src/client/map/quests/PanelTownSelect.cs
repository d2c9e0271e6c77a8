namespace Veylorn;

/// <summary>The banners of a town's events or continents. Its owner hears "OnTouchBanner" with an index at a tap, and "CreatePlace" under cover after a flick.</summary>
public sealed class PanelTownSelect : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/Panel_TownSelect";

    [Ui] SelectTownBannerItem _selectTownBannerItem;

    SceneObject? _owner;

    public void Initialize(SceneObject owner, QuestGroup[]? rows, int index)
    {
        _owner = owner;
        _selectTownBannerItem.Initialize(rows ?? [], index, tapped => _owner?.Send("OnTouchBanner", tapped, required: true), Switch);
    }

    public void UpdateIndex(int index) => _selectTownBannerItem.UpdateIndex(index);

    void Switch(QuestGroup row) => SequenceManager.StartTransition(TransitionType.FadeWait, () => _owner?.Send("CreatePlace", row, required: true));
}
