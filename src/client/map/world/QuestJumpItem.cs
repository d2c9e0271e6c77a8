namespace Veylorn;

/// <summary>A character's quest in the list from which the player jumps to its town. Its owner hears "SelectPanel" with the quest.</summary>
public sealed class QuestJumpItem : Component
{
    [Ui] CachedPicture _charaIcon;
    [Ui] Label _charaNameLabel;
    [Ui] RewardItemIcon _rewardIcon;

    CardResourceManager _texManager;
    Texture? _dummyCharaIcon;
    SceneObject? _parent;
    QuestDigest? _questDigest;

    public void Initialize(SceneObject parent, CardResourceManager texManager, Texture? dummyIcon) => (_parent, _texManager, _dummyCharaIcon) = (parent, texManager, dummyIcon);

    /// <param name="enable">It can be played now.</param>
    public void SetQuestJumpInfo(int charaId, bool enable, QuestDigest quest)
    {
        (_questDigest, _charaNameLabel.Text) = (quest, DataManager.chara.get(charaId)?.name ?? "");
        // Cells are used again, so a stranger must not keep the face of the one before.
        if (DataManager.user.player?.IsOwnedCard(charaId) == true)
            _charaIcon.ShowIcon(_texManager, charaId);
        else
            _charaIcon.Show(_dummyCharaIcon);
        var light = enable ? 1 : 0.5f;
        _charaIcon.Picture.Color = new(light, light, light);
        _rewardIcon.Clear();
        _rewardIcon.SetIcon(quest, isClosed: true);
        _rewardIcon.SetIconColor(light, light, light, 1);
    }

    public void Select()
    {
        Sfx.Play("SE_FIX");
        _parent?.Send("SelectPanel", _questDigest, required: true);
    }
}
