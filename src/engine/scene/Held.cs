namespace Veylorn.Engine;

/// <summary>Holds something for one of its lives: once it is destroyed or has gone back to its <see cref="ObjectPool"/>, it reads as null for good.</summary>
public readonly struct Held<T>(T? thing) where T : EngineObject
{
    readonly int _generation = thing?.Generation ?? 0;

    public T? Value => thing is { IsDestroyed: false } && thing.Generation == _generation ? thing : null;

    public static implicit operator Held<T>(T? thing) => new(thing);
}
