namespace Veylorn;

/// <summary>The grade of a rune, or the grades that a draw can bring.</summary>
public sealed class RuneGradeNumber : Component
{
    const string _spriteName = "prt_gui_gradenumber_";

    Sprite[] _sprites = [];

    protected override void OnCreate()
    {
        if (_sprites.Length == 0)
            _sprites = [.. Object.GetAllBelow<Sprite>()];
    }

    public void SetRuneGrade(int id) => SetSprites([-1, id, -1]);
    public void SetRuneGrade(RuneTable table) => SetSprites(daRune.RuneTableGrade(table));

    /// <param name="gradeID">One for each sprite; negative ones leave it out.</param>
    public void SetSprites(int[]? gradeID)
    {
        if (gradeID is null || gradeID.Length != _sprites.Length)
            return;
        foreach (var (sprite, grade) in _sprites.Zip(gradeID))
        {
            sprite.Object.Active = grade >= 0;
            if (grade >= 0)
                sprite.SpriteName = GetSpriteName(grade);
        }
    }

    public static string GetSpriteName(int id) => $"{_spriteName}{id:D2}";
}
