namespace Veylorn;

/// <summary>What teacher and student give each other: its icon, its name, and the words that come with it.</summary>
public sealed class MentoringPresent : Component
{
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Label _labelItemName, _labelComment;

    public void Show(ItemDetail? item, string? comment)
    {
        (_labelItemName.Text, _labelComment.Text, _commonItemIcon.Object.Active) = (ItemDetail.GetItemName(item), comment ?? "", item is not null);
        if (item is not null)
            _commonItemIcon.Initialize(item.type, item.id, Object.GetAbove<CardResourceManager>(), null, forceAssignIconName: false);
    }
}
