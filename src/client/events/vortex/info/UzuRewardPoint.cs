/*
 * Shows one mark on the gauge, set up by one of two Initialize calls: the plain one for the
 * beginning, the long one for a reward. The progress window then calls SetGet and SetBright
 * whenever the points change, which can be each frame, so SetGet acts only on a change.
 */
namespace Veylorn;

/// <summary>A mark on the gauge of points: its beginning, or a reward.</summary>
public sealed class UzuRewardPoint : Component
{
    enum PosType { Start, Middle, Last }

    const float LastScale = 1.2f;

    [Ui] SceneObject _nullReward, _gotLabel;
    [Ui] Label _pointLabel, _numLabel;
    [Ui] CommonItemIcon _itemIcon;

    CardResourceManager? _resourceManager;
    /// <summary>
    /// Defaults to Start, the first enum value, which the plain Initialize relies on.
    /// </summary>
    PosType _posType;

    public int No { get; private set; } = -1;
    public int Point { get; private set; }

    public void Initialize()
    {
        _nullReward.Active = false;
        SetRewardPoint(0);
    }

    public void Initialize(CardResourceManager resourceManager, int no, bool isLast, TreasureKind kind, int itemId, int num, int point)
    {
        (_resourceManager, No, _posType) = (resourceManager, no, isLast ? PosType.Last : PosType.Middle);
        if (isLast)
            _nullReward.LocalScale = new(LastScale, LastScale, 1);
        // Needs _resourceManager, so it comes after the assignment above.
        SetRewardIcon(kind, itemId, num);
        SetRewardPoint(point);
    }

    public void SetRewardIcon(TreasureKind kind, int itemId, int num)
    {
        _itemIcon.Initialize(kind, itemId, _resourceManager, null, false);
        // Soul pieces show their number; other rewards leave the label empty.
        _numLabel.Text = UzuGauge.IsSoulPiece(kind, itemId) ? $"×{num}" : "";
    }

    /// <summary>
    /// The label shows negative points as 0 and groups thousands with a comma in every locale, as
    /// in 1,500pt; Point keeps the value as given.
    /// </summary>
    public void SetRewardPoint(int point) => (Point, _pointLabel.Text) = (point, FormattableString.Invariant($"{Math.Max(point, 0):N0}pt"));

    public void SetGet(bool enable, bool playSe)
    {
        // Without the second check the sound would play again on each frame of a run after the
        // reward was reached.
        if (_posType == PosType.Start || _gotLabel.Active == enable)
            return;
        _gotLabel.Active = enable;
        if (enable && playSe)
            Sfx.Play("SE_REWARD_GAUGE_GET");
    }

    public void SetBright(bool bright) => _itemIcon.SetColor(_numLabel.Color = bright ? Color.White : new(0.5f, 0.5f, 0.5f));
}
