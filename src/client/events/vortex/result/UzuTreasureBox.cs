/*
 * Plays one reward's opening, with the item box running its own animation while a label for first
 * clears is timed here. Initialize must come first, since it closes the box and hides the label.
 */
namespace Veylorn;

/// <summary>One reward's box. That of a first clear says so once it is open.</summary>
public sealed class UzuTreasureBox : Component
{
    const float FirstDispTime = 0.5f;

    [Ui] SceneObject _firstLabel;
    [Ui] ItemTreasureBox _box;

    public bool IsFirst { get; private set; }
    public bool IsAnimationEnd => _box.IsAnimationEnd();

    public void Initialize(UzuResultReward reward, bool isFirst)
    {
        (IsFirst, _firstLabel.Active) = (isFirst, false);
        _box.Initialize(new() { treasure = reward.treasure, type = reward.type, id = reward.id, val = reward.val, isClosed = true }, isArcanaNameIndention: false);
    }

    public void StartAnimation(float delay)
    {
        _box.StartAnimation(delay, stopOnTap: false);
        // The label follows the box's delay by half a second: a delay of 1 shows it at 1.5.
        StartRoutine(ShowFirst(delay + FirstDispTime));
    }

    public void SkipAnimation()
    {
        // A ShowFirst still waiting later writes this same value, so it does no harm.
        _firstLabel.Active = IsFirst;
        _box.SkipAnimation();
    }

    IEnumerator ShowFirst(float delay)
    {
        yield return Wait.Seconds(delay);
        _firstLabel.Active = IsFirst;
    }
}
