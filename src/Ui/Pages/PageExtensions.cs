using System.Diagnostics.CodeAnalysis;

namespace GreyBastion.Ui;

/// <summary>Gives every page type its <c>instance</c> and its <c>Open</c>.</summary>
public static class PageExtensions
{
    extension<T>(T page)
        where T : Page
    {
        /// <summary>The open page of this type; null while it is closed or closing.</summary>
        [SuppressMessage("Design", "CA1000", Justification = "Callers write no type argument.")]
        public static T? instance => (T?)PageStack.Find(typeof(T));

        /// <summary>Opens the page. When one of its type is open already and stays, that one is returned.</summary>
        public T Open()
        {
            World.Current.Add(page);
            return (T?)PageStack.Find(page.GetType()) ?? page;
        }
    }
}
