/*
 * Shows a treasure as its item icon or as a question mark. The icon is set up only when Initialize
 * is told that the treasure is opened; PlayEffect relies on that setup when it reveals the icon
 * with an effect.
 */
namespace Veylorn;

/// <summary>One of a quest's treasures: a question mark until it is found.</summary>
public sealed class TreasureInfoItem : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/TreasureInfoItem";

    [Ui] SceneObject _nullCommonItemIcon, _nullQuestion, _nullEffect;
    [Ui] Sprite _frame;
    [Ui] CommonItemIcon _commonItemIcon;

    QuestClearEffect? _questClearEffect;
    bool _isIconInitialize;

    /// <summary>
    /// Tells whether the effect object exists, not whether it is moving.
    /// </summary>
    public bool IsPlayEffect() => _questClearEffect;
    public void SetClear(bool clear) => (_nullCommonItemIcon.Active, _nullQuestion.Active) = (clear, !clear);

    public void Initialize(SceneObject? owner, ItemDetail itemDetail, bool opened, CardResourceManager? texManager, Texture? dummyIcon)
    {
        SetClear(_isIconInitialize = opened);
        if (opened)
            _commonItemIcon.Initialize(itemDetail.type, itemDetail.id, texManager, dummyIcon, false);
    }

    public void PlayEffect()
    {
        // Without an opened treasure the icon was given no item, so there is nothing to reveal.
        if (!_isIconInitialize)
            return;
        SetClear(true);
        // While the effect object exists, a further call only shows the icon.
        if (_questClearEffect)
            return;
        _questClearEffect = Resources.Instantiate<QuestClearEffect>(QuestClearEffect.TemplatePath, _nullEffect);
        _questClearEffect?.Initialize(process: false);
        _questClearEffect?.PlayOnce();
    }

    /// <summary>
    /// The icon stays one above the frame: 10 gives 10 and 11.
    /// </summary>
    public void SetDepth(int depth)
    {
        _frame.Depth = depth;
        _commonItemIcon.SetDepth(depth + 1);
    }

    public void SetAddDepth(int depth)
    {
        _frame.Depth += depth;
        _commonItemIcon.SetAddDepth(depth);
    }
}
