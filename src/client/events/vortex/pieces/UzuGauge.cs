/*
 * Shows soul pieces as a filled gauge with the number still missing, and can fill it over time.
 * Initialize sets the state at rest; SetAddSoulPiece then fixes a target and StartAction runs Fill
 * towards it, in that order, because StartAction does nothing without a higher target. The number
 * now, the target and the maximum are shared by them all.
 */
namespace Veylorn;

/// <summary>The soul pieces collected towards a vortex's boss.</summary>
public sealed class UzuGauge : Component
{
    public const int SoulPieceId = 34;

    /// <summary>
    /// Stands for both numbers when there is no user data: the missing count is hidden, and the
    /// gauge stays empty because the maximum isn't above 0.
    /// </summary>
    const int NoRecord = -1;
    const float FillSeconds = 0.5f;

    [Ui] CommonItemIcon _itemIcon;
    [Ui] Label _restNumLabel;
    [Ui] SceneObject _nullRestNum;
    [Ui] Sprite _gauge;

    int _nowSoulPieceNum, _soulPieceNumMax, _targetSoulPieceNum;

    public static UzuGauge Create(SceneObject parent) => Resources.Instantiate<UzuGauge>("2D/Prefab/Uzu/UzuGauge", parent)!;

    public static bool IsSoulPiece(TreasureKind kind, int id) => kind == TreasureKind.item && id == SoulPieceId;

    public void Initialize(CardResourceManager? resourceManager, UzuMasterData master, UzuUserData? user) =>
        Initialize(resourceManager, user?.soul ?? NoRecord, user is null ? NoRecord : master.GetOnCycleSoulPieceMax(user.soul_lap), TreasureKind.item, SoulPieceId, null);

    public void Initialize(CardResourceManager? resourceManager, int nowSoulPieceNum, int soulPieceNumMax, TreasureKind itemKind, int itemId, Texture? dummyIcon)
    {
        // Ends a Fill still running from earlier, which would otherwise go on changing the new
        // numbers.
        StopAllRoutines();
        (_nowSoulPieceNum, _targetSoulPieceNum, _soulPieceNumMax) = (nowSoulPieceNum, nowSoulPieceNum, soulPieceNumMax);
        _itemIcon.Initialize(itemKind, itemId, resourceManager, dummyIcon, false);
        _nullRestNum.Active = soulPieceNumMax != NoRecord;
        SetGaugeDisp(nowSoulPieceNum, soulPieceNumMax - nowSoulPieceNum);
    }

    /// <returns>The pieces that don't fit.</returns>
    public int SetAddSoulPiece(int addSoulPieceNum)
    {
        // With 80 of 100 pieces and 30 to add, the target is 100 and 10 are returned. It counts
        // from the number shown now, so a second call before the fill replaces the first target.
        _targetSoulPieceNum = Math.Min(_nowSoulPieceNum + addSoulPieceNum, _soulPieceNumMax);
        return _nowSoulPieceNum + addSoulPieceNum - _targetSoulPieceNum;
    }

    public void StartAction(float delay)
    {
        if (_targetSoulPieceNum > _nowSoulPieceNum)
            StartRoutine(Fill(delay));
    }

    public void SetGaugeDisp(int soulPiece, int restSoulPiece)
    {
        SetRestNumLabel(restSoulPiece);
        // The cast keeps the division from dropping to 0 for a partly filled gauge.
        _gauge.FillAmount = _soulPieceNumMax > 0 ? Math.Clamp((float)soulPiece / _soulPieceNumMax, 0, 1) : 0;
    }

    public void SetRestNumLabel(int restPoint) => _restNumLabel.Text = StringUtil.IntToString(Math.Max(restPoint, 0));

    IEnumerator Fill(float delay)
    {
        yield return Wait.Seconds(delay);
        var startSoulPieceNum = _nowSoulPieceNum;
        for (var timer = Time.Delta; _nowSoulPieceNum < _targetSoulPieceNum; timer += Time.Delta)
        {
            // From 80 to 100, after 0.25 seconds half of the 20 are added, giving 90. The share is
            // capped at 1, so the number ends exactly on the target and the loop stops.
            _nowSoulPieceNum = startSoulPieceNum + (int)(Math.Min(timer / FillSeconds, 1) * (_targetSoulPieceNum - startSoulPieceNum));
            SetGaugeDisp(_nowSoulPieceNum, _soulPieceNumMax - _nowSoulPieceNum);
            yield return null;
        }
    }
}
