namespace Veylorn;

/// <summary>The town in which a quest is played, as the map shows it.</summary>
public sealed class QuestPlaceIcon : Component
{
    [Ui] SceneObject _nullPlaceIcon;
    [Ui] Label _placeName;

    SceneObject? _art;

    public void SetIcon(QuestDigest? quest)
    {
        var place = quest is null ? null : DataManager.map.getAreaInfo(quest.area_id)?.getPlace(quest.place_id);
        _placeName.Text = place?.name ?? "";
        _art?.DestroyNow();
        _art = place is { icon: > 0 } ? MapIconItem.CreateLocalArt(place.icon, _nullPlaceIcon) : null;
    }
}
