/*
 * Plays the marks that a clash leaves. The clash calls CameraVibration to shake the field and
 * BlowOffUpTo to throw enemies out; each thrown enemy leaves its crowd's root and bounces away in
 * a routine of its own. The crowd movement shares blowOffEnemyNum and skips that many enemies from
 * the head of the list. ShowDamageFont takes its texts from a pool, to which they return by
 * callback.
 */
using System.Numerics;

namespace Veylorn;

// What a hit does: the field shakes, enemies fly off, numbers rise.
public sealed partial class SortieBattleManager
{
    const int BlownDepth = 200, Bounces = 6, BlownByBeat = 7, BlownByStep = 2;
    const float LingerSeconds = 10, ShakeSpeed = 6000;
    const string TxtDamagePath = Folder + "SortieBattleTxtDamage";

    /// <summary>Up to each of these, one more enemy falls.</summary>
    static readonly int[] DamageSteps = [3000, 6000, 8000, 10000, 12000, 14000, 16000];

    Color _blowOffEnemyColor = Color.White;
    float _boundMaxHeight, _boundDistance, _boundAttenuationRate, _boundSpeed;
    /// <summary>The least and the most degrees a second.</summary>
    Vector2 _boundRotateSpeed;

    readonly List<SortieTxtDamage> _poolTxtDamageList = [];
    SceneObject? _nullTxtDamage;
    /// <summary>
    /// The last chain step whose enemies have been thrown; BlowOffUpTo resumes after it.
    /// </summary>
    int _lastBlowOffStartId;
    bool isVibration;
    double _vibrateEndTime;
    float _vibrationAmplitude;

    /// <summary>
    /// Also the index of the first enemy still standing, since the list is in the order of falling.
    /// </summary>
    public int blowOffEnemyNum { get; private set; }

    /// <summary>The longest chain so clears the whole field.</summary>
    public static int GetBlowOffEnemyNum(int cutinNum) => cutinNum % Beat == 0 ? BlownByBeat : BlownByStep;

    /// <summary>
    /// A damage of 3,000 gives 1, 3,001 gives 2, and anything above 16,000 gives 8.
    /// </summary>
    public static int GetBlowOffCharaNum(int damage) => 1 + DamageSteps.Count(step => damage > step);

    public void ShowDamageFont(string text, Vector3 pos)
    {
        var txt = getTxtDamage();
        SetResultText(txt, text, Color.White, 1, eMoveType.Normal, eIconType.None, "", eTextAnim.Normal);
        (txt._alphaAnim, txt._dispTime, txt._animMaxTime) = (false, 1.5f, 0.5f);
        txt.Show(pos);
    }

    public static void SetResultText(SortieTxtDamage txt, string text, Color col, float scale, eMoveType type, eIconType icon, string icon_char, eTextAnim text_anim)
    {
        txt.Object.ResetLocal();
        txt.SetDamageTxt(text, col, scale, type, icon, icon_char, text_anim);
    }

    SortieTxtDamage getTxtDamage()
    {
        var txt = _poolTxtDamageList.LastOrDefault() ?? Resources.Instantiate<SortieTxtDamage>(TxtDamagePath, _nullTxtDamage)!;
        // Does nothing for a text just made, which is not in the pool.
        _poolTxtDamageList.Remove(txt);
        txt.initializeDefault();
        txt.SetDestroyCallback(DestroyTxtDamageCallback);
        return txt;
    }

    void DestroyTxtDamageCallback(TxtDamageBase txt)
    {
        txt.Object.Active = false;
        _poolTxtDamageList.Add((SortieTxtDamage)txt);
    }

    void CameraVibration(float seconds, float amplitude)
    {
        (_vibrateEndTime, _vibrationAmplitude) = (Time.Now + Math.Max(seconds, 0), amplitude);
        // A running shake reads the new end and amplitude by itself; a second routine would
        // compete with it for the field's position.
        if (!isVibration)
            StartRoutine(CameraVibrationCoroutine());
    }

    /// <summary>The field moves in place of the camera, which also draws what lies over it.</summary>
    IEnumerator CameraVibrationCoroutine()
    {
        isVibration = true;
        while (Time.Now < _vibrateEndTime)
        {
            var (left, (sin, cos)) = ((float)(_vibrateEndTime - Time.Now), Math.SinCos(ShakeSpeed * Time.Now));
            // Fades with the square of the time left: 0.4 seconds give a factor of 0.16, 0.2 only
            // 0.04. A longer shake therefore also starts harder.
            _field.LocalPosition = -Stride * _vibrationAmplitude * left * left * (4 * (float)cos * _unitX + (float)sin * _unitY);
            yield return null;
        }
        (_field.LocalPosition, isVibration) = (Vector3.Zero, false);
    }

    /// <summary>After a skip, one hit makes up for all the steps that were left out.</summary>
    void BlowOffUpTo(int cutinLimit)
    {
        // A skip from step 7 to step 20 makes up 13 steps: three multiples of 5 with 7 enemies
        // each and ten others with 2, so 41.
        while (_lastBlowOffStartId < cutinLimit)
            BlowOffEnemySprite(++_lastBlowOffStartId);
    }

    void BlowOffEnemySprite(int cutinNum)
    {
        var last = Math.Min(blowOffEnemyNum + GetBlowOffEnemyNum(cutinNum), _charaTfList[Theirs].Count);
        while (blowOffEnemyNum < last)
            StartRoutine(BoundBlowOffCoroutine(_charaTfList[Theirs][blowOffEnemyNum++]._renderer));
    }

    IEnumerator BoundBlowOffCoroutine(Picture enemy)
    {
        var unit = enemy.Object;
        // Measured before the change of parent, so the enemy flies from where it stands and no
        // longer follows its crowd.
        var (place, scale) = (_field.ToLocal(unit.Position), unit.LocalScale);
        unit.SetParent(_field);
        (unit.LocalAngles, unit.LocalScale, enemy.Color, enemy.Depth) = (Vector3.Zero, scale, _blowOffEnemyColor, BlownDepth);
        // From 135 to 225 degrees, so towards negative X, roughly the way the player's crowd
        // charges.
        var (sin, cos) = MathF.SinCos(Rng.Range(0.75f, 1.25f) * MathF.PI);
        var (reach, height, angle) = (_boundDistance, _boundMaxHeight, 0f);
        // The first is a hop on the spot.
        for (var bounce = 0; bounce <= Bounces; bounce++)
        {
            var (direction, spin) = bounce == 0 ? (Vector3.Zero, 0) : (new Vector3(cos, sin, 0), Rng.Range(_boundRotateSpeed.X, _boundRotateSpeed.Y));
            for (var way = 0f; way < 2 * reach; way += Time.Delta * _boundSpeed)
            {
                // A parabola: 0 at the start and at 2 * reach, full height at reach. With reach 2
                // and height 1, way 1 gives 0.75.
                var lift = height - height * (way - reach) * (way - reach) / (reach * reach);
                (unit.LocalPosition, unit.LocalAngles) = (place + Stride * (direction * way + Vector3.UnitY * lift), new(0, 0, angle += Time.Delta * spin));
                yield return null;
            }
            // Sets the exact end of the arc, where the next one begins, since the last frame may
            // stop short of it.
            unit.LocalPosition = place += Stride * 2 * reach * direction;
            // The hop shrinks nothing, so the first real bounce still has its full size.
            if (bounce > 0)
                (reach, height) = (reach * _boundAttenuationRate, height * _boundAttenuationRate);
        }
        yield return Wait.Seconds(LingerSeconds);
        unit.Active = false;
    }
}
