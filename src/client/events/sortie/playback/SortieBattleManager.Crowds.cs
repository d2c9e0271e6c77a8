/*
 * Sets up the two crowds and moves them. CreateField clones a figure for each place, hands the
 * player's places out by job and starts the pose loops. Motion has three layers that add up:
 * ChangeProgressValue shifts the front line, DistanceUpdateCoroutine sets how far each crowd's
 * root stands from it, and MoveCrowds runs the single figures ahead of their root.
 * SetCharaRootPosition joins the first two.
 */
using System.Numerics;
using Pose = Veylorn.CharaTexManager.Pose;

namespace Veylorn;

// The two crowds and the front line between them. Distances count in strides, and the field is drawn in the interface's units.
public sealed partial class SortieBattleManager
{
    /// <param name="Speed">How far it runs ahead of its crowd in a charge.</param>
    sealed record CharaRendererInfo(Picture _renderer, Vector3 _pos, float Speed);

    /// <summary>
    /// Mine and Theirs index the arrays that are kept per crowd. Enemy depths count from 1 and the
    /// player's from 100, so up to 99 enemies stay behind the player's crowd.
    /// </summary>
    const int Mine = 0, Theirs = 1, FirstOwnDepth = 100;
    const float Stride = 100, Tilt = -30, NearEnough = 0.01f, SkipSpeed = 3;

    /// <summary>From the front line backwards.</summary>
    static readonly JOB_TYPE[] JobOrder = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.WIZARD, JOB_TYPE.ARCHERY, JOB_TYPE.HEALER, JOB_TYPE.ALMIGHTY];
    /// <summary>
    /// Tilted by -30 degrees, the axes are about (0.87, -0.5) and (0.5, 0.87). The second is built
    /// from the first, so it must stay after it: static fields are initialised in textual order.
    /// </summary>
    static readonly Vector3 _unitX = Vector3.Transform(Vector3.UnitX, Angles.About(Vector3.UnitZ, Tilt)), _unitY = new(-_unitX.Y, _unitX.X, 0);

    /// <summary>Half the width and height of a crowd, in hundredths of a stride.</summary>
    Vector2 _myCharaDisplayRect, _enemyDisplayRect;
    float _moveSpeedCoef, _charaTexScale = 1, _patternChangeTimeScale = 1;

    readonly float[] _groupsDistance = new float[2];
    SceneObject _field = null!, _nullHit = null!;
    SceneObject[] _charaRootList = [];
    /// <summary>The enemies stand in the order in which they will be knocked away.</summary>
    List<CharaRendererInfo>[] _charaTfList = [];
    float _trueProgress, _showProgress;
    bool _isChangeProgress;

    void CreateField(CharaTexManager texManager, int enemyCid, int bgId, int enemyNum)
    {
        _field = Templates.Create(Folder + "Panel_SortieBattle", Object)!;
        _field.Find("Background")!.Get<Picture>()!.Texture = AssetBundleManager.Get().GetObject<Texture>(GroundManager.BGAssetBundleName_BGTexture(bgId));
        (_charaRootList, _nullHit) = ([_field.Find("Null_MyChara")!, _field.Find("Null_OpChara")!], _field.Find("Null_Hit")!);
        Array.ForEach(_charaRootList, static root => root.LocalAngles = new(0, 0, Tilt));
        var original = _field.Find("OriginalSprite")!;
        // Depths are given out by screen height before the enemies are shuffled, so the shuffle
        // changes the order of falling but not that of drawing.
        _charaTfList =
        [
            [.. GetSortedCharaPosList(_attendList.Length, _myCharaDisplayRect).Select((place, i) => SetTransformInfo(original, Mine, place, FirstOwnDepth + i))],
            SeqSortie.Shuffle<CharaRendererInfo>([.. GetSortedCharaPosList(enemyNum, _enemyDisplayRect).Select((place, i) => SetTransformInfo(original, Theirs, place, i + 1))]),
        ];
        original.Destroy();
        LineUpMyCharacters(texManager);
        if (texManager.GetSortieCharaSpriteList(enemyCid) is { } poses)
            _charaTfList[Theirs].ForEach(enemy => StartRoutine(PatternChangeCoroutine(poses, enemy._renderer)));
        else
            DebugUtils.LogError($"敵キャラのテクスチャ読み込みに失敗  cid : {enemyCid}");
    }

    /// <summary>Those who are farthest up on the screen come first, to be drawn behind the others.</summary>
    static IEnumerable<Vector3> GetSortedCharaPosList(int charaNum, Vector2 rectInfo) => Enumerable.Range(0, charaNum)
        .Select(_ => new Vector3(Rng.Range(-rectInfo.X, rectInfo.X), Rng.Range(-rectInfo.Y, rectInfo.Y), 0))
        .OrderByDescending(static place => place.X * _unitX.Y + place.Y * _unitY.Y);

    CharaRendererInfo SetTransformInfo(SceneObject original, int crowd, Vector3 place, int depth)
    {
        // The root is tilted, so the figure is turned back by the same angle to stand upright.
        var unit = original.Clone(_charaRootList[crowd], $"{depth}");
        (unit.LocalPosition, unit.LocalAngles, unit.LocalScale) = (place, new(0, 0, -Tilt), new(crowd == Mine ? 1 : -1, 1, 1));
        var picture = unit.Get<Picture>()!;
        picture.Depth = depth;
        return new(picture, place, Rng.Range(0.1f, 0.8f));
    }

    void LineUpMyCharacters(CharaTexManager texManager)
    {
        // The player's crowd charges towards negative X, so the lowest X is the front and goes to
        // the first job in JobOrder. A job missing there gets -1 and stands foremost.
        var places = new Queue<CharaRendererInfo>(_charaTfList[Mine].OrderBy(static unit => unit._pos.X));
        foreach (var chara in _attendList.OrderBy(static chara => Array.IndexOf(JobOrder, chara.jobType)))
        {
            if (texManager.GetSortieCharaSpriteList(chara.cid) is not { } poses)
            {
                DebugUtils.LogError("リソース読み込み失敗");
                // No place has left the queue yet, so the next character moves up into it.
                continue;
            }
            var picture = places.Dequeue()._renderer;
            // Overwrites the scale, so it has to precede the pose loop, which multiplies by
            // _charaTexScale.
            picture.Object.LocalScale = new(chara.modelScale);
            StartRoutine(PatternChangeCoroutine(poses, picture));
        }
    }

    IEnumerator PatternChangeCoroutine(Pose[] spriteList, Picture renderer)
    {
        var interval = Rng.Range(0.1f, 0.3f);
        renderer.Object.LocalScale *= _charaTexScale;
        // Needs at least one pose. At a time scale of 0 the loop ends for good and the last pose
        // stays; raising the scale again would not restart it.
        for (var frame = 0; _patternChangeTimeScale > 0; frame = (frame + 1) % spriteList.Length)
        {
            (renderer.Texture, renderer.Uv) = spriteList[frame];
            for (var waited = 0f; waited < interval && _patternChangeTimeScale > 0; waited += Time.Delta * _patternChangeTimeScale)
                yield return null;
        }
    }

    void ChangeProgressValue(float value)
    {
        _trueProgress = value;
        // A running glide reads _trueProgress in each frame and turns to the new goal by itself; a
        // second one would move the line twice a frame.
        if (!_isChangeProgress)
            StartRoutine(ChangeProgressCoroutine());
    }

    IEnumerator ChangeProgressCoroutine()
    {
        _isChangeProgress = true;
        while (MathF.Abs(_trueProgress - _showProgress) > NearEnough)
        {
            SetCharaRootPosition();
            // Covers about a tenth of the remaining gap in each frame and so slows down towards
            // the goal; NearEnough ends the loop, and the goal is then set exactly.
            _showProgress += (_trueProgress - _showProgress) * MathF.Pow(0.1f, 1 + Time.Delta);
            yield return null;
        }
        (_showProgress, _isChangeProgress) = (_trueProgress, false);
        SetCharaRootPosition();
    }

    void SetCharaRootPosition()
    {
        // With progress 2 and both distances 1.5, the front line lies at 2, the player's crowd at
        // 3.5 and the enemies at 0.5 strides along the tilted axis.
        _nullHit.LocalPosition = _unitX * Stride * _showProgress;
        _charaRootList[Mine].LocalPosition = _unitX * Stride * (_showProgress + _groupsDistance[Mine]);
        _charaRootList[Theirs].LocalPosition = _unitX * Stride * (_showProgress - _groupsDistance[Theirs]);
    }

    /// <param name="isLastFallOff">The winners give way only half as far.</param>
    IEnumerator DistanceUpdateCoroutine(float targetDistance, float takeSec, bool isLastFallOff)
    {
        // With a time of 0 the loop is left out and the distance holds at once.
        for (var rate = 0f; rate < 1 && takeSec > 0; rate += Time.Delta / takeSec * (_clickSkipBtn ? SkipSpeed : 1))
        {
            Approach(rate);
            yield return null;
        }
        Approach(1);

        void Approach(float rate)
        {
            // Starts from the present value, not from the first one, so the crowds move faster
            // than linearly: rates of 0.2 and then 0.4 cover 52 percent of the way.
            _groupsDistance[Mine] = float.Lerp(_groupsDistance[Mine], isLastFallOff ? targetDistance / 2 : targetDistance, rate);
            _groupsDistance[Theirs] = float.Lerp(_groupsDistance[Theirs], targetDistance, rate);
            SetCharaRootPosition();
        }
    }

    IEnumerator MoveCrowds(Curve curve, float takeSec)
    {
        // The player's crowd runs on its own while the caller waits for the enemies; both take the
        // same time. Enemies below blowOffEnemyNum are already flying and must be left to their
        // own routine.
        StartRoutine(MoveCoroutine(_charaTfList[Mine], -Vector3.UnitX, 0, curve, takeSec));
        return MoveCoroutine(_charaTfList[Theirs], Vector3.UnitX, blowOffEnemyNum, curve, takeSec);
    }

    IEnumerator MoveCoroutine(List<CharaRendererInfo> units, Vector3 moveDir, int startIndex, Curve curve, float takeSec)
    {
        for (var t = 0f; t < 1; t += Time.Delta / takeSec)
        {
            Place(curve.At(t));
            yield return null;
        }
        Place(curve.At(1));

        void Place(float share)
        {
            // Counted from the home place, not from the last frame, so nothing drifts, and a curve
            // that ends at 0 brings everyone home. Speed 0.5 at a share and coefficient of 1 is 50
            // units.
            for (var i = startIndex; i < units.Count; i++)
                units[i]._renderer.Object.LocalPosition = units[i]._pos + moveDir * (units[i].Speed * share * _moveSpeedCoef * Stride);
        }
    }
}
