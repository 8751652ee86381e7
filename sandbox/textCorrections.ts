import type { TextKey } from 'brisalde/i18n';

/** Texts of the dictionaries that remote configuration overrides. */
export const textCorrections = {
  english: {
    under: 'Under',
    sign_out: 'Sign out',
    out_of_stock_fav:
      'Sorry, one or more products in your favourites are no longer available and cannot be moved to your shopping bag.',
    favourite_limit_new_exceeded:
      'Sorry, we can’t add this item. Please remove an existing item from your favourites list and try again',
    error_fav: 'Sorry, we can’t add this item to your favourites list.',
    you_are_done: 'You’re almost done.',
    your_new_password_shouldnt_be_same_as_previous_password:
      'Your new password should not be the same as your previous four passwords',
    transaction_failed: 'Transaction has been declined. Please try again later.',
    diners_club: 'Diners Club',
    orvi_member: 'Orvi member?',
    orvi_card_associates_and_takes_one_click:
      'An Orvi loyalty card is associated with your email address.\nIt just takes one click to link.',
    we_could_not_find_orvi_ac_err:
      'We couldn’t find any Orvi account with that mobile number. Please try a different one or create a new account',
    we_could_not_find_orvi_email_err:
      'We couldn’t find any Orvi account with that email address. Please try a different one or create a new account',
    we_could_not_find_orvi_card_err:
      'We couldn’t find any Orvi account with that Orvi card number. Please try a different one or create a new account',
    we_will_send_OTP: 'We will send an OTP to the number given above',
    did_not_receive_otp: 'Didn’t receive the OTP? Resend code',
    card_input_placeholder: 'Email, loyalty or mobile number',
    card_associate_with_email:
      'An Orvi loyalty card is associated with your email address. It just takes one click to link.',
    dont_have_one: 'Don’t have one?',
    original_posted_on_bv: 'Originally posted on',
    contact_successMsg_first: 'Thanks for reaching out.',
    your_search_store: 'Your search ',
  },
  arabic: {
    favourite: 'المفضلة',
    yes: 'نعم',
    no: 'لا',
    something_went_wrong: 'حدث خطأ ما، يرجى المحاولة لاحقًا.',
    page_notfound_tittle: 'عفوًا',
    page_notfound_message: 'لم نتمكن من العثور على الصفحة المطلوبة',
    SAR: 'ر.س',
    january: 'يناير',
    february: 'فبراير',
    october: 'أكتوبر',
    november: 'نوفمبر',
    forceupdate_text4: 'التحديث لاحقًا',
    was_text: 'كان',
    now_text: 'الآن',
    in_basket: 'في السلة',
    express: 'السريع',
    selected_area: 'المنطقة المختارة',
    deliver_to: 'التوصيل إلى',
    continue_to_checkout: 'المتابعة إلى الدفع',
    new_toApp: 'جديد في ميريل؟',
    new_toMirel: 'جديد في ميريل؟',
    first_name: 'الاسم بالكامل',
    complete_purchase: 'إتمام الشراء',
    complete_purchase_tabby: 'المتابعة مع تابي',
    tabby_snippet: 'قسّمها على 4 دفعات شهرية بقيمة',
    join_now: 'انضم الآن',
    already_a_member_and_checkout: 'عضو بالفعل؟ أضف بيانات حسابك عند إتمام الشراء.',
    bvstar_dropdown: ' نجمة',
    bvstar_dropdowns: ' نجوم',
    companion_details: 'بيانات الرفيق %{companion_count}',
    'tabby-faqs': 'أسئلة تابي الشائعة',
    slp_your_search: "لم يتطابق بحثك '%{searchText}' مع أي نتائج.",
    your_search_store: 'بحثك: ',
    cod_info_content: 'تدفع عند الاستلام، مع رسوم إضافية قدرها %{selected_market} %{selected_market_value}',
    postpay_ineligible_one: 'لا تظهر دفعات',
    postpay_ineligible_two: 'بدون فوائد لأن سلتك لا تستوفي الشروط. اعرف المزيد عن',
    benefitpay_expiry_time_infoA: 'يجب إتمام الدفع عبر بينفت باي خلال',
    screenname_error: 'الرجاء إدخال قيمة للاسم المستعار',
    screenname_minimum_error: 'الرجاء إدخال ما لا يقل عن 4 أحرف للاسم المستعار',
  },
} satisfies Record<string, Partial<Record<TextKey, string>>>;
