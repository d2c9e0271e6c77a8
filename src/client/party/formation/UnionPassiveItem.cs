namespace Veylorn;

/// <summary>One passive skill, with the face of the character who brings it.</summary>
public sealed class UnionPassiveItem : Component
{
    [Ui] Label _title, _description;
    [Ui] CachedPicture _icon;

    public void SetInfo(ReleaseUnionPassiveCharacter entry, CardResourceManager icons)
    {
        var ability = entry.GetUnionPassiveAbility();
        _icon.ShowIcon(icons, entry.CharaId);
        (_title.Text, _description.Text) = (ability?.GetName() ?? "", ability?.GetText() ?? "");
    }
}
