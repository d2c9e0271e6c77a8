namespace Veylorn;

/// <summary>The mark that says what another player is to this one.</summary>
public sealed class HelperTypeInfo : Component
{
    public enum Type { None, Friend, SpGuest, Teacher, Student, OwnHelper, Max }

    /// <summary>By <see cref="Type"/>, from <see cref="Type.Friend"/> on.</summary>
    [Ui] SceneObject[] _marks;

    public void SetType(bool isSpGuest, bool isTeacher, bool isStudent, bool isFriend, bool isOwnHelper) =>
        SetType(isSpGuest ? Type.SpGuest
            : isOwnHelper ? Type.OwnHelper
            : isTeacher ? Type.Teacher
            : isStudent ? Type.Student
            : isFriend ? Type.Friend
            : Type.None);

    public void SetType(Type type)
    {
        for (var i = 0; i < _marks.Length && type is >= Type.None and < Type.Max; i++)
            _marks[i].Active = type == Type.Friend + i;
    }
}
