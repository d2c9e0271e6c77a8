/*
 * Shows a quest's picture, or a LimitedQuestIcon when the quest has rules but no icon of its own.
 * Initialize must come before SetIcon, which needs the manager for the dummy and for the name of
 * the picture; OnFrame then swaps the picture in.
 */
namespace Veylorn;

/// <summary>A quest's icon, or in its place the quest's rules, for rows that have nothing else of the first map's.</summary>
public sealed class QuestItemsQuestIcon : Component
{
    [Ui] Picture _baseIcon;
    [Ui] SceneObject _nullLimitedIcon;

    MapTextureManager? _mapTexManager;
    LimitedQuestIcon? _limitedQuestIcon;
    string? _updateQuestIconName;

    public void Initialize(MapTextureManager mapTexManager) => _mapTexManager = mapTexManager;

    public void SetIcon(QuestDigest questDigest, int difficultyClass)
    {
        var showsRules = (questDigest.IsLimitedQuest(difficultyClass) || questDigest.IsPowerUpQuest(difficultyClass)) && questDigest.icon.IsNullOrEmpty();
        // SetIcon may run again on the same row, so the former badge goes first.
        _limitedQuestIcon?.Object.DestroyNow();
        _limitedQuestIcon = showsRules ? LimitedQuestIcon.Create(_nullLimitedIcon, Object, questDigest, difficultyClass) : null;
        (_baseIcon.Enabled, _baseIcon.Texture) = (!showsRules, _mapTexManager?.GetDummyIconTex());
        // Replaces any name still awaited, so a late picture of the former quest can't land on
        // this one.
        _updateQuestIconName = showsRules || !_mapTexManager ? null : questDigest.GetIconName(_mapTexManager);
    }

    protected override void OnFrame()
    {
        if (_updateQuestIconName is not null && _mapTexManager?.GetIconTexture(_updateQuestIconName) is { } icon)
            (_baseIcon.Texture, _updateQuestIconName) = (icon, null);
    }
}
