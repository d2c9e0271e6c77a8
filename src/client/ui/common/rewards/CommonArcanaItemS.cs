/*
 * Shows a card's name at once, and a placeholder until the CardResourceManager has the picture.
 * Initialize requests the picture and keeps its name in _iconTexName; OnFrame polls for it and
 * clears the name once the picture is set. A touch sends the card to the owner.
 */
namespace Veylorn;

/// <summary>A small cell with a card's picture and name.</summary>
public sealed class CommonArcanaItemS : Component
{
    [Ui] Picture _textureIcon;
    [Ui] Label _labelName;
    [Ui(Optional = true)] Label? _labelInfo;

    CardResourceManager? _resourceManager;
    string? _iconTexName;
    PartyManager.MemberData? _memberData;
    SceneObject? _owner;

    public void Initialize(SceneObject? owner, PartyManager.MemberData? memberData, CardResourceManager manager)
    {
        (_owner, _memberData, _resourceManager) = (owner, memberData, manager);
        // Without a card of positive ID nothing is requested, and the label keeps its text.
        if (memberData?.cardInfo is not { ID: > 0 } card)
            return;
        _textureIcon.Texture = manager.GetDummyIconTex();
        manager.LoadIconTexture(_iconTexName = CharaPicture.Icon(card.ID));
        _labelName.Text = memberData._cardName;
    }

    protected override void OnFrame()
    {
        if (_iconTexName is null || _resourceManager?.GetTexture(_iconTexName) is not { } picture)
            return;
        _iconTexName = null;
        _textureIcon.Texture = picture;
    }

    public void OnTouchCardInfo()
    {
        // The owner gets a message with this method's own name, so renaming the method changes
        // which handler it reaches.
        if (_memberData?.cardInfo is { } card)
            _owner?.Send(nameof(OnTouchCardInfo), card);
    }
}
