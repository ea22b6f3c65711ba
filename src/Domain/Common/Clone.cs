namespace GreyBastion.Domain;

/// <summary>Deep copies of records.</summary>
public static class Clone
{
    /// <summary>A copy of a record that shares nothing with it, as saving and loading would make it.</summary>
    public static T DeepClone<T>(T record)
        where T : class
    {
        var copy = (T)Activator.CreateInstance(record.GetType())!;
        MyJsonConverter.JsonToClass(copy, MyJsonConverter.ToUtf8(record));
        return copy;
    }
}
